using Engine;
using Engine.UI;
using Karvex.Misc;

namespace Karvex.UI.Slot;

/// <summary>The pet slot of a squad.</summary>
public sealed class UIFormationPetSlot : Widget
{
    public UISpineLoader spineLoader = null!;

    /// <summary>The action buttons that appear when the slot is tapped.</summary>
    public SceneObject clickInfo = null!;
    public Button petBtn = null!;
    public Button releaseBtn = null!;
    public Button infoBtn = null!;
    public SceneObject starGrid = null!;

    [SetByCode]
    public List<UICharacterStarSlot> starSlots = [];

    /// <summary>The id of the pet, or 0 if the slot is empty.</summary>
    [SetByCode]
    public int petId;

    [SetByCode]
    public int position;

    [SetByCode]
    public Action<int>? onClickInfoBtn;

    /// <summary>Raised when the release button is tapped. Arguments: the pet id, and the slot's position.</summary>
    [SetByCode]
    public Action<int, int>? onClickReleaseBtn;

    protected override void OnCreate() => clickInfo.IsActive = false;

    public void Init()
    {
        petId = 0;
        spineLoader.EnableSpine(false);
        clickInfo.IsActive = starGrid.IsActive = false;
    }

    public void SetSlot(string spineName, int grade)
    {
        spineLoader.LoadSpine(spineName, "idle");
        spineLoader.EnableSpine(true);
        starGrid.IsActive = true;
        UIHelper.UpdateCharacterStarSlot(starSlots, grade, starGrid, 0.9f);
    }

    public void OnClick_Slot()
    {
        if (petId == 0) OnClick_Info();
        else clickInfo.IsActive = !clickInfo.IsActive;
    }

    public void OnClick_Info()
    {
        clickInfo.IsActive = false;
        onClickInfoBtn?.Invoke(petId);
    }

    public void OnClick_Release()
    {
        clickInfo.IsActive = false;
        onClickReleaseBtn?.Invoke(petId, position);
    }
}
