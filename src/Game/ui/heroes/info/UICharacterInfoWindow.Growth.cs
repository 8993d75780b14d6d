/*
 * Fills the level and promotion parts of the hero's window and passes their clicks to
 * eventHandler. RefreshLevel and RefreshPromotion read `hero` and `heroData`, so both must be set
 * first. In both, a null price means that there is no further step, which switches from the price
 * to the maximum display. RefreshPromotion also stores the number of master cards, which
 * OnClick_Promotion later sends along, so the click uses the number found at the last refresh.
 */
using Engine;
using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI;

/// <summary>Shows the hero's level and grade. Raising the level costs experience, and raising the grade costs cards of the hero.</summary>
public sealed partial class UICharacterInfoWindow
{
    public Label levelText = null!;
    public Button levelUpBtn = null!;

    /// <summary>The text and the price on the level-up button. Hidden at the highest level.</summary>
    public SceneObject levelUpInner = null!;
    public Label levelUpCostText = null!;
    public SceneObject maxLevelObj = null!;
    public Button resetCharacterBtn = null!;
    public string levelUpBtnEffectName = "";
    public string levelUpCharacterEffectName = "";

    /// <summary>The face of the hero whose cards are needed for the promotion.</summary>
    public Image cardFaceImage = null!;
    public Label cardProgressText = null!;
    public Image cardProgressImg = null!;
    public UINeedMaterialGroup needMaterialGroup = null!;
    public SceneObject maxGradeObj = null!;
    public Button promotionBtn = null!;
    public Label promotionBtnText = null!;
    public Image promotionAlarmImage = null!;

    private VisualEffect? levelUpBtnEffect;
    private VisualEffect? levelUpCharacterEffect;

    /// <summary>The number of master cards that the next promotion takes in place of missing cards.</summary>
    private int useMasterCardCount;

    /// <summary>Plays the level-up effects. Called when the server has confirmed the level-up.</summary>
    public void PlayLevelUpEffect()
    {
        // Passed by ref so that PlayEffect can store the effect in the field, where OpenWindow
        // finds it again to stop it.
        PlayEffect(ref levelUpBtnEffect, levelUpBtnEffectName, levelUpBtn.Object);
        PlayEffect(ref levelUpCharacterEffect, levelUpCharacterEffectName, spineLoader.Object);
        spineLoader.Swell();
    }

    public void OnClick_LevelUp() => eventHandler.OnClick_CharacterLevelUp(selectedCharacterId);

    public void OnClick_ResetLevel() => eventHandler.OnClick_ResetCharacterExp(selectedCharacterId);

    public void OnClick_Promotion() => eventHandler.OnClick_CharacterPromotion(selectedCharacterId, useMasterCardCount);

    private void RefreshLevel()
    {
        var price = dataStore.Prices.Level(hero);
        var held = dataStore.GetAccount().characterExp;
        // The highest level in the experience table serves as the cap after the slash.
        levelText.Text = $"Lv. {hero.level}/{dataStore.GetCharacterExp().Max(row => row.Level)}";
        levelUpCostText.Color = Color.White;
        levelUpCostText.Text = CodeHelper.GetPriceText(price ?? 0, held);
        levelUpInner.IsActive = price != null;
        maxLevelObj.IsActive = price == null;
        // At the highest level the price is null, and a comparison with null is false, so the
        // button is disabled there without a check of its own.
        levelUpBtn.SetEnable(hero.IsOpen() && held >= price);
        resetCharacterBtn.SetEnable(hero.level > 1);
    }

    private void RefreshPromotion()
    {
        var grades = dataStore.GetCharacterPromotion();
        var price = dataStore.Prices.Promotion(hero);
        var cards = CodeHelper.GetCharacterExpInfo(hero.grade, hero.card, grades);
        cardFaceImage.Sprite = CodeHelper.GetSprite("UI_Thumbnail", heroData.Thumbnail);
        cardProgressText.Text = $"{cards.curExp}/{cards.needExp}";
        // The cast keeps the fraction: 3 of 10 cards fill 0.3 of the bar, while a division of
        // whole numbers would give 0.
        cardProgressImg.FillAmount = cards.curExp / (float)cards.needExp;
        maxGradeObj.IsActive = price == null;
        needMaterialGroup.grid.IsActive = price != null;
        // The same button serves to recruit a hero who isn't open yet, and only its text differs.
        promotionBtnText.Text = GetText(hero.IsOpen() ? "Promotion" : "Contract");

        // Must run before the materials are shown, because it sets useMasterCardCount, which is
        // added to the hero's own cards there. With 7 cards and 3 master cards, the group gets a
        // count of 10.
        var canPromote = CodeHelper.CanCharacterPromotion(selectedCharacterId, out useMasterCardCount);
        promotionAlarmImage.Enabled = canPromote;
        promotionBtn.SetEnable(canPromote);

        // Without a price, the item comes from the row of the current grade, or is 0 if there is
        // no such row. The needed counts below are then 0 too.
        var materialId = price?.Material.ItemId ?? grades.Find(row => row.Level == hero.grade)?.MaterialItemId ?? 0;
        needMaterialGroup.Show(
        [
            new() { goodsType = GoodsType.CharacterCard, needCount = price?.Cards ?? 0, curCount = hero.card + useMasterCardCount },
            new() { goodsType = GoodsType.Gold, needCount = price?.Gold ?? 0, curCount = dataStore.GetAccount().gold },
            new()
            {
                displayType = UILobbyGoodsDisplayType.Item, iconName = dataStore.GetItemData(materialId)?.IconName ?? "",
                needCount = price?.Material.Count ?? 0, curCount = dataStore.GetItemStackCount(materialId),
            },
        ]);
    }
}
