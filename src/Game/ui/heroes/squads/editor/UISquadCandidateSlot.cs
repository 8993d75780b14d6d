using Engine;
using Engine.UI;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>The base class of the cells for heroes, pets and artifacts in the squad editor. A click shows the cell's action buttons.</summary>
public abstract class UISquadCandidateSlot : Widget
{
    public Label nameText = null!;
    public SceneObject starGrid = null!;

    /// <summary>The marker on members of this squad, and on members of other squads that can't share members with this squad.</summary>
    public SceneObject organization = null!;

    /// <summary>The name of the squad that contains the hero, pet or artifact. Visible only if the mode's squads can't share members.</summary>
    public Label organizationText = null!;
    public Image alarmImage = null!;

    /// <summary>The dark overlay on a hero, pet or artifact that the player doesn't own.</summary>
    public SceneObject notOwned = null!;

    /// <summary>The marker on a hero, pet or artifact whose squad can't be changed.</summary>
    public Image lockImage = null!;

    /// <summary>The parent of the action buttons that appear when the cell is clicked.</summary>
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
