/*
 * Draws one hero of a squad page and passes taps on to callbacks that its owner sets. The squad
 * helpers in UIHelper empty the slots with Init, pick the slot whose id matches the member's place
 * on the page, and call SetCharacter to look up the hero and fill in spine, level, stars and
 * synergies. The lock image and the grey spine are set by those helpers afterwards, because Init
 * clears both.
 */
using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;

namespace Karvex.UI;

/// <summary>A slot of a squad, with its hero.</summary>
public sealed partial class UICharacterFormationSlot : Widget
{
    private const float PartScale = 0.9f;

    public UISpineLoader spineLoader = null!;
    public Label levelText = null!;

    /// <summary>The action buttons that appear when the slot is tapped.</summary>
    public SceneObject clickInfo = null!;
    public Image promotionAlarmImage = null!;
    public SceneObject starGrid = null!;
    public Image lockImage = null!;
    public Button releaseBtn = null!;
    public Button infoBtn = null!;
    public SceneObject synergyGrid = null!;

    [SetByCode]
    public List<UICharacterStarSlot> starSlots = [];

    [SetByCode]
    public List<UILobbySynergySlot> synergySlots = [];

    /// <summary>The position of the slot on its page, starting at 1.</summary>
    public int id;

    /// <summary>The id of the hero, or 0 if the slot is empty.</summary>
    [SetByCode]
    public int characterId;

    /// <summary>
    /// Written by UpdateSquad when it places a member. Init doesn't reset it, so an emptied slot
    /// keeps its earlier preset id.
    /// </summary>
    [SetByCode]
    public int presetId;

    [SetByCode]
    public Action<int>? onClickSlot;

    [SetByCode]
    public Action<int>? onClickInfoBtn;

    /// <summary>Raised when the release button is tapped. Arguments: the preset id, and the slot's position.</summary>
    [SetByCode]
    public Action<int, int>? onClickReleaseBtn;

    protected override void OnCreate()
    {
        clickInfo.IsActive = false;
        lockImage.Enabled = false;
    }

    /// <summary>Empties the slot.</summary>
    public void Init()
    {
        characterId = 0;
        spineLoader.EnableSpine(false);
        spineLoader.SetGrayScale(false);
        starGrid.IsActive = levelText.Object.IsActive = synergyGrid.IsActive = false;
        promotionAlarmImage.Enabled = lockImage.Enabled = false;
    }

    /// <summary>Shows the hero. Does nothing if the hero doesn't exist.</summary>
    public void SetCharacter(int characterId, IUICommonDataStore dataStore, bool isOtherInfo, PresetBattleMode battleMode)
    {
        // Returning here leaves the slot as it was, so it only looks empty if Init ran before.
        if (FindCharacter(characterId, dataStore, isOtherInfo, battleMode) is not { } character) return;
        this.characterId = character.characterId;
        LoadSpine(character.characterId);
        spineLoader.EnableSpine(character.characterId != 0);
        starGrid.IsActive = levelText.Object.IsActive = synergyGrid.IsActive = true;
        UIHelper.UpdateCharacterStarSlot(starSlots, character.grade, starGrid, PartScale);
        levelText.Text = string.Format(TextManagerExtension.GetText("LevelPrefix"), character.level);
        // Synergy slots are kept and reused from hero to hero. Hiding them all before the update
        // keeps a third one from staying visible when a hero with three synergies gives way to one
        // with two.
        var synergies = UIHelper.GetCharacterSynergyData(dataStore, character.characterId);
        CreateSynergySlot(synergies.Count);
        foreach (var slot in synergySlots) slot.Object.IsActive = false;
        UIHelper.UpdateSynergySlot(synergies, synergySlots, isShowText: false, eventHandler: null);
        // The promotion hint is only for the player's own heroes, so the check isn't run for
        // another player's squad or in Trial.
        promotionAlarmImage.Enabled = !isOtherInfo && battleMode != PresetBattleMode.Trial && CodeHelper.CanCharacterPromotion(character.characterId, out _);
    }

    public void LoadSpine(int characterId) => spineLoader.LoadCharacterSpine(characterId);

    public void CreateSynergySlot(int needCount) =>
        UIHelper.CreateSlot(nameof(UILobbySynergySlot), synergySlots, synergyGrid, PartScale, needCount);

    /// <summary>
    /// An empty slot raises this too, with 0 as the id. The action buttons aren't opened here.
    /// </summary>
    public void OnClick_Slot() => onClickSlot?.Invoke(characterId);

    public void OnClick_Info()
    {
        clickInfo.IsActive = false;
        onClickInfoBtn?.Invoke(characterId);
    }

    public void OnClick_Release()
    {
        clickInfo.IsActive = false;
        onClickReleaseBtn?.Invoke(presetId, id);
    }

    /// <summary>
    /// Trial is tested first, so it takes precedence over isOtherInfo. FindPet and ShowArtifact
    /// test them the other way round.
    /// </summary>
    private static ServerCharacterData? FindCharacter(int characterId, IUICommonDataStore dataStore, bool isOtherInfo, PresetBattleMode battleMode) =>
        battleMode == PresetBattleMode.Trial ? dataStore.GetServerTrialCharacter(characterId)
        : isOtherInfo ? dataStore.GetOtherInfoCharacter(characterId)
        : dataStore.GetServerCharacter(characterId);
}
