using Engine;
using Engine.UI;
using Karvex.Global;
using Karvex.Misc;
using Karvex.Server;

namespace Karvex.UI.Window;

/// <summary>
/// A window with a squad in it. It decides which one its page shows. The device keeps the squad that fights next; all windows
/// on the way to a battle show that one.
/// </summary>
public abstract class UISquadWindowBase : UILobbyWindowBase
{
    public SceneObject editSquadPagePivot = null!;

    private UIEditSquadPage? page;

    /// <summary>The squad that was to fight before this window opened.</summary>
    private int earlierPresetId;

    protected UIEditSquadPage Page => page ??= CreatePage();

    protected abstract PresetBattleMode SquadMode { get; }

    protected abstract EditSquadPagePlace SquadPlace { get; }

    /// <summary>For duels, whose formation the server keeps.</summary>
    protected virtual PvPType SquadPvPType => PvPType.None;

    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    public override void OpenWindow()
    {
        // A window that asks anew keeps the squad that the player has turned to, and what lies open over it. Its refresh follows all else.
        if (!IsOpened)
        {
            earlierPresetId = Device.LastSelectedPresetId;
            TellPage();
            Page.Begin(ChoosePreset());
        }

        base.OpenWindow();
    }

    /// <summary>
    /// The choice among squads of one kind holds. Those of another kind were only for this window. It may have closed after the one below it,
    /// which has put the right one back.
    /// </summary>
    public override void CloseWindow()
    {
        if (IsOpened && IsOfOneKind(Page.selectedPresetId, Device.LastSelectedPresetId) && !IsOfOneKind(earlierPresetId, Device.LastSelectedPresetId))
            Device.LastSelectedPresetId = earlierPresetId;
        base.CloseWindow();
    }

    /// <summary>The page with a squad of the player's; one that the server keeps comes with the opening.</summary>
    public override IEnumerator<Wait> MakeAhead()
    {
        if (page != null) yield break;
        TellPage();
        yield return Wait.Frame;
        if (IsOpened || !Page.IsOwnPreset) yield break;
        yield return Wait.For(Page.MakeAhead(FirstPreset()), isOver: () => IsOpened);
    }

    /// <summary>What lies open over the squad goes first.</summary>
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

    /// <summary>Nothing happens if it does not belong to the mode.</summary>
    public void TurnTo(int presetId)
    {
        if (IsOfOneKind(presetId, Page.selectedPresetId)) Page.OnClick_PresetNum(presetId);
    }

    /// <summary>To the same half of a large squad.</summary>
    public void TurnToPageOf(UISquadWindowBase other) => Page.PageNumber = other.Page.PageNumber;

    /// <summary>To the board, where a formation is set up; for modes that keep one.</summary>
    public virtual void OnClick_SetFormation() { }

    /// <summary>The page has turned to another squad.</summary>
    protected virtual void OnClick_PresetNum(int presetId) => Refresh();

    /// <summary>The one to show where the player's own presets play no part.</summary>
    protected virtual int GivenPreset => Page.selectedPresetId;

    /// <summary>Of the player's own squads one must be full. Without a saved formation the button leads to one.</summary>
    protected void SetStart(Button button, string refusal = "") => SetRefusal(button,
        refusal.Length > 0 || !Page.IsOwnPreset || Page.IsReady ? refusal : nameof(ClientErrorCode.ERROR_NOT_ENOUGH_SQUAD_MEMBER));

    protected bool IsFull(int presetId) => dataStore.GetServerBattleFormations().Count(member => member.presetId == presetId && member.characterId != 0)
        >= SquadPresets.SizeOf(presetId);

    /// <summary>Of the squads that go to the mode together.</summary>
    protected List<int> FullSquads => Page.duplicationCheckPresetIds.FindAll(IsFull);

    /// <summary>Of modes that begin anew with the week.</summary>
    protected static string RefusalOfWeek => CodeHelper.IsCounting(CodeHelper.GetServerTime()) ? "NewWeekIsMadeReady" : "";

    /// <summary>Of contests, whose results are counted in the last hour of the week.</summary>
    protected static string RefusalOfContest =>
        CodeHelper.IsCounting(CodeHelper.GetServerTime()) ? nameof(ServerErrorCode.NOW_BATTLE_SETTLE_STATE) : "";

    /// <summary>Whoever has nobody to send is shown the way to a squad first.</summary>
    protected void ShowWay(Button start, Button prepare)
    {
        start.SetGold(Page.IsReady);
        prepare.SetGold(!Page.IsReady);
    }

    private UIEditSquadPage CreatePage()
    {
        var made = UIHelper.CreateEditSquadPage(editSquadPagePivot, OnClick_PresetNum, dataStore, eventHandler, SquadMode);
        made.onClickSetFormation = OnClick_SetFormation;
        return made;
    }

    private void TellPage() => (Page.battleMode, Page.place, Page.pvpType) = (SquadMode, SquadPlace, SquadPvPType);

    private int ChoosePreset() => Page.IsOwnPreset ? Device.LastSelectedPresetId = FirstPreset() : GivenPreset;

    private int FirstPreset()
    {
        var kept = Device.LastPresetIdOf(SquadMode) ?? dataStore.GetServerBattlePreset(SquadMode)?.presetId;
        return SquadPresets.FirstOf(SquadMode, kept, Device.LobbyPresetId);
    }

    private static bool IsOfOneKind(int presetId, int otherId) => SquadPresets.KindOf(presetId) == SquadPresets.KindOf(otherId);

    /// <summary>The squad editor, opened from here, may have turned to another squad of the same kind. Of two duel squads both go, whichever
    /// is shown.</summary>
    private void FollowEditor()
    {
        if (SquadMode == PresetBattleMode.PvPTotalWar) return;
        if (!IsOfOneKind(Page.selectedPresetId, Device.LastSelectedPresetId)) return;
        if (Page.selectedPresetId != Device.LastSelectedPresetId) Page.Begin(Device.LastSelectedPresetId);
    }
}
