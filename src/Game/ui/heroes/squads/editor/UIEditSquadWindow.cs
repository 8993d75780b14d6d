using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server;

namespace Karvex.UI.Window;

/// <summary>The squad editor. The squad is on the left, and everything that can join it is on the right.</summary>
public sealed partial class UIEditSquadWindow : UISquadWindowBase
{
    /// <summary>The mode whose squads are being edited, or None if the editor was opened without a mode. Reset when the window closes.</summary>
    public PresetBattleMode presetBattleMode;

    /// <summary>The squad window that shows the same page of a large squad as the editor, or null.</summary>
    [SetByCode]
    public UISquadWindowBase? openedFrom;

    /// <summary>The synergies whose heroes can't join the squad. Reset when the window closes.</summary>
    [SetByCode]
    public List<SynergyType> limitedSynergyTypeList = [];

    /// <summary>The tab that the next refresh shows, or None for the tab that was shown last.</summary>
    public UICharacterListTabType reservedTabType;

    /// <summary>The button that confirms the squads for the alchemist's dungeon. Confirmed squads can only be changed after a reset.</summary>
    public Button alchemistFormationConfirmBtn = null!;

    /// <summary>Whether the squads for a trial are being edited. Their heroes, pets and artifacts are lent to the player.</summary>
    private bool IsTrial => presetBattleMode == PresetBattleMode.Trial;

    protected override PresetBattleMode SquadMode => presetBattleMode == PresetBattleMode.None ? PresetBattleMode.EditSquad : presetBattleMode;

    protected override EditSquadPagePlace SquadPlace => EditSquadPagePlace.Normal;

    public override void OpenWindow()
    {
        ClientLocalDataStore.Instance.IsOpenEditSquadWindow = true;
        lastClickInfoCharacterId = 0;
        if (IsTrial) reservedTabType = UICharacterListTabType.Hero;
        base.OpenWindow();
        if (openedFrom != null) TurnToPageOf(openedFrom);
        FindTab(UICharacterListTabType.Mastery)?.toggle.SetRefusal(eventHandler, IsTrial ? "NoMasteryInTrial" : "");
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        openedFrom?.TurnToPageOf(this);
        openedFrom = null;
        presetBattleMode = PresetBattleMode.None;
        limitedSynergyTypeList = [];
        ClientLocalDataStore.Instance.IsOpenEditSquadWindow = false;
    }

    /// <summary>
    /// Asks the server which squads are confirmed. Normally, the window of the alchemist's dungeon does this, but it isn't open if the player comes
    /// directly from a lost battle.
    /// </summary>
    public override void ReloadData()
    {
        if (presetBattleMode == PresetBattleMode.AlchemistDungeon) eventHandler.OnClick_BattleModeBtn(BattleMode.AlchemistDungeon);
    }

    public override void Refresh()
    {
        base.Refresh();
        CreateCells();
        Reset();
        if (reservedTabType != UICharacterListTabType.None) ChangeTab(reservedTabType);
        else OnClick_MainTab(lastTabType);
        RefreshClickInfo();
        alchemistFormationConfirmBtn.Object.IsActive = presetBattleMode == PresetBattleMode.AlchemistDungeon;
        SetRefusal(alchemistFormationConfirmBtn, WhyNotConfirm());
    }

    private string WhyNotConfirm() =>
        Page.duplicationCheckPresetIds.Exists(IsLocked) ? "SquadIsConfirmed"
        : AlchemistSquads.CanGo(FullSquads) ? RefusalOfWeek
        : nameof(ServerErrorCode.NO_SET_ALCHEMIST_FULL_SQUAD_MEMBER);

    public override void Reset()
    {
        foreach (var slot in characterInventorySlots) slot.clickInfo.IsActive = false;
        foreach (var slot in petInventorySlots) slot.clickInfo.IsActive = false;
        foreach (var slot in artifactInventorySlots) slot.clickInfo.IsActive = false;
    }

    protected override bool TryCloseMenu()
    {
        IEnumerable<UISquadCandidateSlot> slots = [.. characterInventorySlots, .. petInventorySlots, .. artifactInventorySlots];
        var isOpen = slots.Any(static slot => slot.clickInfo.IsShown);
        lastClickInfoCharacterId = 0;
        Reset();
        return base.TryCloseMenu() || isOpen;
    }

    public void OnClick_ConfirmAlchemistFormation() => eventHandler.OnClick_ConfirmAlchemistDungeonFormation();

    protected override void OnClick_PresetNum(int presetId) => OnClick_MainTab(lastTabType);

    private bool HasCells => mainTabSlots.Count > 0;

    /// <summary>Creates the cells of all tabs at once, because sounds and tutorial targets are set up only once.</summary>
    private void CreateCells()
    {
        if (HasCells) return;
        Page.initFormationBtn.Object.IsActive = true;
        CreateMainTabs();
        CreateMasteryTabs();
        CreateCharacterSlots();
        CreatePetSlots();
        CreateArtifactSlots();
        CreateMasterySlots();
        AddTutorialFocus();
    }
}
