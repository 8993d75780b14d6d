using Engine;
using Engine.UI;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>Whoever or whatever could join a squad, owned or not. A tap opens small buttons with what can be done.</summary>
public abstract class UISquadCandidateSlot : Widget
{
    public Label nameText = null!;
    public SceneObject starGrid = null!;

    /// <summary>It is in the squad.</summary>
    public SceneObject organization = null!;

    /// <summary>Says in which, where there are several.</summary>
    public Label organizationText = null!;
    public Image alarmImage = null!;

    /// <summary>Darkens who has not been met and what has not been found.</summary>
    public SceneObject notOwned = null!;

    /// <summary>The squad that has it cannot be changed.</summary>
    public Image lockImage = null!;

    /// <summary>The small buttons.</summary>
    public SceneObject clickInfo = null!;
    public Button infoBtn = null!;
    public Button releaseBtn = null!;

    [SetByCode]
    public List<UICharacterStarSlot> starSlots = [];

    [SetByCode]
    public int positionIndex;

    public abstract Button JoinButton { get; }

    protected override void OnCreate()
    {
        clickInfo.IsActive = organization.IsActive = false;
        lockImage.Enabled = false;
    }

    public void SetSquadMember(bool isMember)
    {
        JoinButton.Object.IsActive = !isMember;
        releaseBtn.Object.IsActive = isMember;
    }
}
