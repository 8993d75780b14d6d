/*
 * Fills the pet window from petId and presetId, which have to be set before Refresh runs. Refresh
 * picks the player's record of the pet, finds the table row for its grade, and passes them on to
 * show the looks, the skill, the promotion and the squad buttons. The bonuses for owning the pet
 * are looked up separately, because a trial changes the record but not those bonuses.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the details of a pet, and lets the player add it to the edited squad or remove it.</summary>
public sealed partial class UIPetInfoWindow : UILobbyWindowBase
{
    public Label nameText = null!;
    public Image illustrateImage = null!;
    public UISpineLoader spineLoader = null!;
    public SceneObject starGrid = null!;

    /// <summary>The message that is shown if the player doesn't have the pet.</summary>
    public SceneObject noHaveObj = null!;
    public SceneObject statGrid = null!;
    public SceneObject skillGrid = null!;

    [SetByCode]
    public int petId;

    /// <summary>The preset that is being edited, or 0 if there is none.</summary>
    [SetByCode]
    public int presetId;

    private readonly List<UICharacterStarSlot> starSlots = [];
    private readonly List<UIPetStatSlot> statSlots = [];
    private readonly List<UIPetInfoSkillSlot> skillSlots = [];

    public override void Refresh()
    {
        base.Refresh();
        var record = ClientLocalDataStore.Instance.IsLastSelectedTrialPresetId() ? dataStore.GetTrialServerPet(petId) : dataStore.GetServerPet(petId);
        // An empty record lets the methods below run without null checks, while hasRecord still
        // tells RefreshGrowth that the player has none.
        var pet = record ?? new ServerPetData { did = petId };
        // Without a table row, the widgets keep what they showed before.
        if (dataStore.GetPetData(petId, pet.grade) is not { } row) return;
        ShowLooks(row, pet);
        ShowOwnedEffect();
        ShowSkill(row);
        RefreshGrowth(pet, hasRecord: record != null);
        RefreshSquad(isOwned: pet.grade > 0);
        ShowGoodsDisplay([new() { goodsType = GoodsType.Gold }, new() { goodsType = GoodsType.PetCard, count = pet.card }]);
    }

    /// <summary>Shows the bonuses for owning the pet. Pets that are lent for a trial don't count.</summary>
    private void ShowOwnedEffect()
    {
        // Reads the player's own record even in a trial. If the pet is lent at grade 5 but owned
        // at grade 2, the bonuses of grade 2 are shown.
        if (dataStore.GetPetData(petId, dataStore.GetServerPet(petId)?.grade ?? 0) is { } own)
            UIHelper.ShowStats(statSlots, statGrid, own.StatusTypeList, own.ChangeStatusTypeList, own.StatusValueList);
    }

    private void ShowLooks(ClientPetData row, ServerPetData pet)
    {
        // A record at grade 0 can hold cards, but the pet still counts as not owned and is shown
        // in gray.
        var isOwned = pet.grade > 0;
        noHaveObj.IsActive = !isOwned;
        nameText.Text = GetText(row.NameKey);
        spineLoader.LoadSpine(row.SpineName, "idle");
        spineLoader.EnableSpine(true);
        spineLoader.SetGrayScale(!isOwned);
        illustrateImage.Sprite = CodeHelper.GetSprite(row.IllustrateAtlas, row.IllustrateName);
        UIHelper.UpdateCharacterStarSlot(starSlots, pet.grade, starGrid, 1);
    }

    private void ShowSkill(ClientPetData row)
    {
        // A pet's row names one skill, so a single cell is requested, and the code below uses
        // index 0.
        UIHelper.CreateSlot(nameof(UIPetInfoSkillSlot), skillSlots, skillGrid, 1, 1);
        if (dataStore.GetSkillData(row.SkillId) is not { } skill) return;
        var slot = skillSlots[0];
        slot.skillId = row.SkillId;
        slot.skillIcon.Sprite = CodeHelper.GetSprite("UI_SkillIcon", skill.IconName);
        slot.skillNameText.Text = GetText(skill.NameKey);
        slot.skillDescText.Text = UIHelper.AutoSetValuesGradePetSkillDesc(GetText(skill.DescKey), row, dataStore);
        slot.onClickSlot = eventHandler.OnClick_PetInfoSkillSlot;
    }
}
