using Engine;
using Engine.UI;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server;

namespace Karvex.UI.Window;

/// <summary>Where squads are put together: the squad on the left, all that can join it on the right, a tab for each kind.</summary>
public sealed partial class UIEditSquadWindow : UISquadWindowBase
{
    /// <summary>The mode whose squads are edited; None for the ordinary ones. Only for one opening.</summary>
    public PresetBattleMode presetBattleMode;

    /// <summary>The window that shows the same squad. Whoever comes from there, or goes back, finds the same half of it. Only for one opening.</summary>
    [SetByCode]
    public UISquadWindowBase? openedFrom;

    /// <summary>Heroes with any of these may not join. Only for one opening.</summary>
    [SetByCode]
    public List<SynergyType> limitedSynergyTypeList = [];

    /// <summary>Shown at the next refresh; None for the tab shown last.</summary>
    public UICharacterListTabType reservedTabType;

    /// <summary>For the squads of the alchemist's dungeon, which then stay as they are.</summary>
    public Button alchemistFormationConfirmBtn = null!;

    /// <summary>Trials are fought with heroes, pets and artifacts of their own.</summary>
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

    /// <summary>Which squads of the cellar are confirmed is known from its own window, and a lost battle leads here past that.</summary>
    public override void AskAnew()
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

    /// <summary>All at once, when the window first opens, so that all of them sound and can be pointed at.</summary>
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
