namespace Karvex.Global;

/// <summary>The lobby windows to open again after a battle, by the names of their classes.</summary>
public sealed partial class ClientLocalDataStore
{
    /// <summary>These make no sense without what led to them.</summary>
    private static readonly HashSet<string> NotSaved =
    [
        "UIToastMessageWindow", "UICommonConfirmWindow", "UISelectPresetFormationWindow",
        "UIAlchemistEntranceWindow", "UIAlchemistNodeInfoWindow", "UITrialEntranceWindow",
    ];

    /// <summary>The first to be opened lies on top.</summary>
    public Stack<string> SavedWindowTypeStack { get; } = new();

    /// <param name="openWindows">From the front window to the one at the back.</param>
    public void SaveWindowTypeStack(IEnumerable<string> openWindows)
    {
        ClearSavedWindowTypeStack();
        foreach (var window in openWindows)
            if (!NotSaved.Contains(window)) PushWindowTypeStack(window);
    }

    public void PushWindowTypeStack(string window) => SavedWindowTypeStack.Push(window);

    public void ClearSavedWindowTypeStack() => SavedWindowTypeStack.Clear();

    /// <summary>For a stage that is entered without the windows that usually lead to it.</summary>
    public void SetWindowStackStage() => SaveWindowTypeStack(
        ["UIStageInfoWindow", "UIChapterSelectWindow", "UIBattleModeWindow", "UIFPSCounterWindow", "UILobbyMainWindow"]);
}
