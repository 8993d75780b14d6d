using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;
using Karvex.Server;
using Karvex.Server.Data;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

/// <summary>Shows the pet's promotion, which costs cards, and the buttons that add the pet to a squad or remove it.</summary>
public sealed partial class UIPetInfoWindow
{
    public Label cardProgressText = null!;
    public Image cardProgressImg = null!;
    public UINeedMaterialGroup needMaterialGroup = null!;
    public SceneObject maxGradeObj = null!;
    public Button promotionBtn = null!;
    public Label promotionBtnText = null!;
    public string promotionBtnEffectName = "";
    public string promotionCharacterEffectName = "";

    /// <summary>The parent of the buttons that add the pet to the squad or remove it.</summary>
    public SceneObject btnArea = null!;

    /// <summary>The button that adds the pet to the squad.</summary>
    public Button organizationBtn = null!;
    public Button releaseBtn = null!;

    private VisualEffect? promotionBtnEffect;
    private VisualEffect? promotionCharacterEffect;

    /// <summary>Plays the effects of a promotion. Called when the server has confirmed the promotion.</summary>
    public void PlayLevelUpEffect()
    {
        PlayEffect(ref promotionBtnEffect, promotionBtnEffectName, promotionBtn.Object);
        PlayEffect(ref promotionCharacterEffect, promotionCharacterEffectName, spineLoader.Object);
        spineLoader.Swell();
    }

    public void OnClick_Promotion() => eventHandler.onClick_PetPromotionBtn(petId);

    public void OnClick_Equip() => eventHandler.onClick_PetEquipBtn(presetId, petId);

    public void OnClick_Release() => eventHandler.onClick_PetReleaseBtn(presetId, 0);

    /// <param name="hasRecord">Whether the player has the pet, or at least some of its cards.</param>
    private void RefreshGrowth(ServerPetData pet, bool hasRecord)
    {
        var next = dataStore.GetPetGradeData().Find(row => row.Grade == pet.grade + 1);
        var price = dataStore.Prices.Promotion(pet);
        promotionBtnText.Text = GetText(pet.grade > 0 ? "Promotion" : "Summon");
        SetRefusal(promotionBtn, price == null ? "MaxGrade"
            : price.MissingCards(pet.card) > 0 ? nameof(ServerErrorCode.NOT_ENOUGH_MATERIAL_ITEM_COUNT) : CodeHelper.WhyNotPay(price));
        cardProgressImg.Enabled = cardProgressText.Enabled = hasRecord;
        UIHelper.SetPetCardProgress(cardProgressText, cardProgressImg, pet.card, next);
        maxGradeObj.IsActive = price == null;
        needMaterialGroup.Object.IsActive = price != null;
        if (price == null) return;
        needMaterialGroup.Show(
        [
            new() { goodsType = GoodsType.PetCard, needCount = price.Cards, curCount = pet.card },
            new() { goodsType = GoodsType.Gold, needCount = price.Gold, curCount = dataStore.GetAccount().gold },
        ]);
    }

    private void RefreshSquad(bool isOwned)
    {
        btnArea.IsActive = presetId != 0;
        var isLocked = dataStore.GetAlchemistDungeonFormation(presetId) is { locked: true };
        var places = dataStore.GetBattleFormationPets().Select(static one => (one.presetId, one.did));
        SetRefusal(organizationBtn, isLocked ? "SquadIsConfirmed"
            : !isOwned ? CodeHelper.WhyNoPet(petId)
            : SquadPresets.IsInOtherSquad(presetId, places, petId) ? "InOtherSquad" : "");
        SetRefusal(releaseBtn, isLocked ? "SquadIsConfirmed" : "");
        var isMember = dataStore.GetBattleFormationPets(presetId).Exists(one => one.did == petId);
        organizationBtn.Object.IsActive = !isMember;
        releaseBtn.Object.IsActive = isMember;
    }
}
