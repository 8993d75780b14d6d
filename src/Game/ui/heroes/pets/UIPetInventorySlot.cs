using System.Numerics;
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Misc;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Slot;

/// <summary>Shows a pet in the squad editor's list, which includes pets that the player doesn't own.</summary>
public sealed class UIPetInventorySlot : UISquadCandidateSlot
{
    public UISpineLoader spineLoader = null!;
    public Label cardProgressText = null!;
    public Image cardProgressImg = null!;
    public Label noHaveText = null!;
    public Button engageBtn = null!;

    [SetByCode]
    public int petId;

    /// <summary>Raised when the cell is clicked. Arguments: its position in the world, and the pet's id.</summary>
    [SetByCode]
    public Action<Vector3, int>? onClickSlot;

    [SetByCode]
    public Action<int>? onClickInfoBtn;

    [SetByCode]
    public Action<int>? onClickEquipBtn;

    /// <summary>Raised when the player removes the pet from its squad. Arguments: the index of the cell, and the pet's id.</summary>
    [SetByCode]
    public Action<int, int>? onClickReleaseBtn;

    public override Button JoinButton => engageBtn;

    /// <param name="serverData">
    /// The player's record of the pet, or null if there is none. At grade 0, the player has cards of the pet, but not the pet.
    /// </param>
    /// <param name="petGrade">The next grade, or null at the highest grade.</param>
    public void SetSlot(ClientPetData data, ServerPetData? serverData, ClientPetGrade? petGrade)
    {
        var isOwned = serverData is { grade: > 0 };
        petId = data.Id;
        spineLoader.LoadSpine(data.SpineName, "idle");
        spineLoader.EnableSpine(true);
        spineLoader.SetGrayScale(!isOwned);
        nameText.Text = GetText(data.NameKey);
        noHaveText.Object.IsActive = notOwned.IsActive = !isOwned;
        organization.IsActive = false;
        var canRise = CodeHelper.CanPetPromotion(data.Id);
        alarmImage.Enabled = canRise;
        noHaveText.Text = GetText(canRise ? "BeforeContract" : "BeforeSummon");
        starGrid.IsActive = isOwned;
        UIHelper.UpdateCharacterStarSlot(starSlots, serverData?.grade ?? 0, starGrid, 0.9f);
        UIHelper.SetPetCardProgress(cardProgressText, cardProgressImg, serverData?.card ?? 0, petGrade);
    }

    public void OnClick_Slot() => onClickSlot?.Invoke(Object.Position, petId);

    public void OnClick_Info()
    {
        clickInfo.IsActive = false;
        onClickInfoBtn?.Invoke(petId);
    }

    public void OnClick_Engage()
    {
        clickInfo.IsActive = false;
        onClickEquipBtn?.Invoke(petId);
    }

    public void OnClick_Release()
    {
        clickInfo.IsActive = false;
        onClickReleaseBtn?.Invoke(positionIndex, petId);
    }
}
