/*
 * Coordinates the window: Refresh looks up the selected hero, stores the result in `heroData` and
 * `hero`, and then calls one method for each part of the window. Those methods take no hero as a
 * parameter but read the two fields, so the fields must be set first. `selectedCharacterId` has to
 * be set before Refresh, since each lookup starts from it. The click methods only pass the id to
 * eventHandler or show a message.
 */
using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using Karvex.UI.Window;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI;

/// <summary>Shows the details of a hero, and the buttons for everything that makes the hero stronger.</summary>
public sealed partial class UICharacterInfoWindow : UILobbyWindowBase
{
    private const float StarScale = 0.7f;

    public Image illustrateImage = null!;
    public UISpineLoader spineLoader = null!;
    public Label nameText = null!;
    public SceneObject starGrid = null!;
    public Label scoreText = null!;
    public Image storyAlarmImage = null!;
    public Button skinBtn = null!;

    /// <summary>The overlay that blocks some controls in a trial, because the trial's heroes are only lent to the player.</summary>
    public SceneObject trialBlockArea = null!;

    [SetByCode]
    public int selectedCharacterId;

    private readonly List<UICharacterStarSlot> starSlots = [];

    /// <summary>The record of the hero. Its grade is 0 if the player doesn't have the hero.</summary>
    private ServerCharacterData hero = new();
    /// <summary>
    /// The general data of the hero, which exists whether or not the player has the hero. Like
    /// `hero`, it starts as an empty object, so it isn't null before the first Refresh.
    /// </summary>
    private ClientCharacterData heroData = new();

    public void SetSelectedCharacterId(int characterId) => selectedCharacterId = characterId;

    public override void OpenWindow()
    {
        base.OpenWindow();
        // Ends level-up effects that may still be running from the last time the window was open.
        // The fields are null until PlayLevelUpEffect has been called.
        levelUpBtnEffect?.Stop();
        levelUpCharacterEffect?.Stop();
    }

    public override void Refresh()
    {
        base.Refresh();
        // An id without data ends the refresh here, before any field or control of this window is
        // changed.
        if (dataStore.GetCharacterData(selectedCharacterId) is not { } row) return;
        heroData = row;
        var isTrial = ClientLocalDataStore.Instance.IsLastSelectedTrialPresetId();
        trialBlockArea.IsActive = isTrial;
        // In a trial the record comes from the lent heroes, so level, grade and cards are those of
        // the lent hero and not of the player's own.
        var heroes = isTrial ? dataStore.GetServerTrialCharacters() : dataStore.GetServerCharacters();
        var record = heroes.Find(one => one.characterId == selectedCharacterId);
        // A hero without a record gets an empty one that carries only the id. The methods below
        // can then read level, grade and cards without a null check, and the missing record shows
        // as a grey figure.
        hero = record ?? new() { characterId = selectedCharacterId };

        ShowLooks(isGrey: record == null);
        RefreshLevel();
        RefreshPromotion();
        RefreshSkill();
        RefreshStats();
        RefreshAbilities();
        RefreshGear();
        RefreshGoods();
    }

    public void OnClick_Skin() => eventHandler.OnClick_OpenSkinWindow(selectedCharacterId);

    public void OnClick_Illustrate() => eventHandler.OnClick_IllustrateBtn(selectedCharacterId);

    public void OnClick_Score() => eventHandler.OnClick_CharacterScoreBtn(selectedCharacterId);

    /// <summary>
    /// The second argument is the direction: 1 for the next hero and -1 for the previous one. The
    /// handler decides which hero that is.
    /// </summary>
    public void OnClick_Next() => eventHandler.OnClick_CharacterInfoChangeBtn(selectedCharacterId, 1);

    public void OnClick_Previous() => eventHandler.OnClick_CharacterInfoChangeBtn(selectedCharacterId, -1);

    public void OnClick_Lent() => eventHandler.OnShowToastMessage(GetText("LentForTrial"));

    private void ShowLooks(bool isGrey)
    {
        var look = UIHelper.GetCharacterSkinInfo(selectedCharacterId, dataStore);
        illustrateImage.Sprite = CodeHelper.GetSprite(look.illustrateAtlas, look.illustrateName);
        spineLoader.LoadSpine(look.spineName, "idle");
        spineLoader.EnableSpine(true);
        spineLoader.SetGrayScale(isGrey);
        nameText.Text = GetText(heroData.NameKey);
        UIHelper.UpdateCharacterStarSlot(starSlots, hero.grade, starGrid, StarScale);
        skinBtn.SetEnable(hero.IsOpen());
        var player = ServerDataStore.Instance;
        // An average is shown only if there is at least one entry. It has two decimals, so 4.5
        // appears as 4.50.
        scoreText.Text = player.totalHeroScoreEntry != 0 ? $"{player.avgHeroScore:0.00}" : GetText("NoScore");
        storyAlarmImage.Enabled = CodeHelper.CheckCharacterStoryReward(selectedCharacterId);
    }

    private void RefreshGoods()
    {
        ShowGoodsDisplay(
        [
            new() { goodsType = GoodsType.Gold },
            new() { goodsType = GoodsType.CharacterExp },
            new() { goodsType = GoodsType.CharacterCard, count = hero.card },
            UIHelper.GetGoodsInfo(dataStore.GetItemDataItemType(ItemType.CharacterMasterCard), dataStore),
            UIHelper.GetGoodsInfo(dataStore.GetItemDataItemType(ItemType.CharacterPromotionMaterial), dataStore),
        ]);
    }
}
