using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server;

namespace Karvex.UI.Window;

/// <summary>The base class of windows that show a squad.</summary>
/// <remarks>The squad for the next battle is saved on this machine, so that all windows before the battle show the same squad.</remarks>
public abstract class UISquadWindowBase : UILobbyWindowBase
{
    public SceneObject editSquadPagePivot = null!;

    private UIEditSquadPage? page;

    /// <summary>The preset that was selected for the next battle before this window opened.</summary>
    private int earlierPresetId;

    protected UIEditSquadPage Page => page ??= CreatePage();

    protected abstract PresetBattleMode SquadMode { get; }

    protected abstract EditSquadPagePlace SquadPlace { get; }

    /// <summary>The key under which the selected squad is saved. Windows with the same key share the selection.</summary>
    protected virtual string SquadChoice => SquadMode.ToString();

    /// <summary>The kind of duel whose saved formation is shown, or None.</summary>
    protected virtual PvPType SquadPvPType => PvPType.None;

    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    public override void OpenWindow()
    {
        // Keep the selected squad and the open synergy panel if the window is already open and only gets new data.
        if (!IsOpened)
        {
            earlierPresetId = Device.LastSelectedPresetId;
            TellPage();
            Page.Begin(ChoosePreset());
        }

        base.OpenWindow();
    }

    /// <summary>
    /// Closes the window. If the window has selected a squad for a special mode, such as total war, selects the earlier squad again.
    /// </summary>
    public override void CloseWindow()
    {
        // Select the earlier preset again if it is of another kind, unless the window below has closed first and has already done this.
        if (IsOpened && IsOfOneKind(Page.selectedPresetId, Device.LastSelectedPresetId) && !IsOfOneKind(earlierPresetId, Device.LastSelectedPresetId))
            Device.LastSelectedPresetId = earlierPresetId;
        base.CloseWindow();
    }

    /// <summary>
    /// Creates the page in advance. Fills it only if it shows one of the player's squads, because saved formations aren't known until the window
    /// opens.
    /// </summary>
    public override IEnumerator<Wait> MakeAhead()
    {
        if (page != null) yield break;
        TellPage();
        yield return Wait.Frame;
        if (IsOpened || !Page.IsOwnPreset) yield break;
        yield return Wait.For(Page.MakeAhead(FirstPreset()), isOver: () => IsOpened);
    }

    /// <summary>Closes the squad's open menu. If no menu is open, closes the window.</summary>
    public override void OnBackKey()
    {
        if (!TryCloseMenu()) base.OnBackKey();
    }

    protected virtual bool TryCloseMenu() => Page.TryCloseMenu();

    public override void Refresh()
    {
        base.Refresh();
        if (!IsOpened) return;
        var wasOwn = Page.IsOwnPreset;
        TellPage();
        if (Page.IsOwnPreset != wasOwn) Page.Begin(ChoosePreset());
        else if (wasOwn) FollowEditor();
        else if (Page.selectedPresetId != GivenPreset) Page.Begin(GivenPreset);
        Page.Refresh();
    }

    /// <summary>Selects the preset, or does nothing if the selected preset is of another kind.</summary>
    public void TurnTo(int presetId)
    {
        if (IsOfOneKind(presetId, Page.selectedPresetId)) Page.OnClick_PresetNum(presetId);
    }

    /// <summary>For a large squad, shows the same page as the other window.</summary>
    public void TurnToPageOf(UISquadWindowBase other) => Page.PageNumber = other.Page.PageNumber;

    /// <summary>Opens the screen for setting up the squad or formation. Overridden by the modes that have such a screen.</summary>
    public virtual void OnClick_SetFormation() { }

    /// <summary>Called when the page has switched to another squad.</summary>
    protected virtual void OnClick_PresetNum(int presetId) => Refresh();

    /// <summary>The id of the preset to select when the page shows a saved formation or another player's squad.</summary>
    protected virtual int GivenPreset => Page.selectedPresetId;

    /// <summary>Disables the start button if the battle can't start now, or if the selected preset isn't full.</summary>
    /// <remarks>A saved formation doesn't have to be full. If there is none, the button offers to set one up.</remarks>
    /// <param name="refusal">The text key that explains why the battle can't start now, or an empty string.</param>
    protected void SetStart(Button button, string refusal = "") => SetRefusal(button,
        refusal.Length > 0 || !Page.IsOwnPreset || Page.IsReady ? refusal : nameof(ClientErrorCode.ERROR_NOT_ENOUGH_SQUAD_MEMBER));

    protected bool IsFull(int presetId) => dataStore.GetServerBattleFormations().Count(member => member.presetId == presetId && member.characterId != 0)
        >= SquadPresets.SizeOf(presetId);

    /// <summary>The presets of all full squads in a mode whose squads can't share heroes. Empty in all other modes.</summary>
    protected List<int> FullSquads => Page.duplicationCheckPresetIds.FindAll(IsFull);

    /// <summary>The text key that explains why weekly modes are closed in the last hour of the week, or an empty string.</summary>
    protected static string RefusalOfWeek => CodeHelper.IsCounting(CodeHelper.GetServerTime()) ? "NewWeekIsMadeReady" : "";

    /// <summary>The text key that explains why contests are closed while their results are counted, or an empty string.</summary>
    protected static string RefusalOfContest =>
        CodeHelper.IsCounting(CodeHelper.GetServerTime()) ? nameof(ServerErrorCode.NOW_BATTLE_SETTLE_STATE) : "";

    /// <summary>Highlights the start button. If the squad isn't ready, highlights the button for preparing a squad instead.</summary>
    protected void ShowWay(Button start, Button prepare)
    {
        start.SetGold(Page.IsReady);
        prepare.SetGold(!Page.IsReady);
    }

    private UIEditSquadPage CreatePage()
    {
        var made = UIHelper.CreateEditSquadPage(editSquadPagePivot, OnPresetChosen, dataStore, eventHandler, SquadMode);
        made.onClickSetFormation = OnClick_SetFormation;
        return made;
    }

    private void OnPresetChosen(int presetId)
    {
        SaveChoice(presetId);
        OnClick_PresetNum(presetId);
    }

    /// <summary>
    /// Saves the squad as the last selection of the window's mode. If the squad editor is open without a mode, only squads that are reserved for a
    /// mode are saved.
    /// </summary>
    private void SaveChoice(int presetId)
    {
        if (SquadMode != PresetBattleMode.EditSquad) Device.SetLastPresetIdOf(SquadChoice, presetId);
        else if (SquadPresets.ModeOf(presetId) is not PresetBattleMode.None and var mode) Device.SetLastPresetIdOf(mode.ToString(), presetId);
    }

    private void TellPage() => (Page.battleMode, Page.place, Page.pvpType) = (SquadMode, SquadPlace, SquadPvPType);

    private int ChoosePreset() => Page.IsOwnPreset ? Device.LastSelectedPresetId = FirstPreset() : GivenPreset;

    private int FirstPreset()
    {
        var kept = Device.LastPresetIdOf(SquadChoice) ?? dataStore.GetServerBattlePreset(SquadMode)?.presetId;
        return SquadPresets.FirstOf(SquadMode, kept, Device.LobbyPresetId);
    }

    private static bool IsOfOneKind(int presetId, int otherId) => SquadPresets.KindOf(presetId) == SquadPresets.KindOf(otherId);

    /// <summary>Switches to the squad that was last selected in the squad editor, if this window's mode can use that squad.</summary>
    private void FollowEditor()
    {
        // In a total war duel, keep showing the same squad, because both squads fight anyway.
        if (SquadMode == PresetBattleMode.PvPTotalWar) return;
        if (!IsOfOneKind(Page.selectedPresetId, Device.LastSelectedPresetId)) return;
        if (Page.selectedPresetId == Device.LastSelectedPresetId) return;
        SaveChoice(Device.LastSelectedPresetId);
        Page.Begin(Device.LastSelectedPresetId);
    }
}
