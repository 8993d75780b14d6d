using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>Shows windows and messages about new account levels, and about unlocked and locked features (called contents in the code).</summary>
public sealed partial class LobbyMain
{
    /// <summary>Shows the first newly unlocked feature. When the player closes its window, the next one is shown.</summary>
    private void OpenContentsOpenWindow()
    {
        if (State.openedContents is [var first, ..])
            windowController.OpenWindowType<UIContentsOpenWindow>(window => window.contentsOpenType = first.EContentsOpenType);
    }

    public void OnClose_ContentsOpenWindow(ContentsOpenType contentsOpenType)
    {
        // If the type is `None`, the window had nothing to show.
        if (contentsOpenType == ContentsOpenType.None) return;
        if (contentsOpenType == ContentsOpenType.OfflineMode) StoreReview.Open();
        State.RemoveOpenedContentsOpen(contentsOpenType);
        OpenContentsOpenWindow();
    }

    public void OnClick_ContentsOpenLock(ContentsOpenType contentsOpenType)
    {
        if (Data.GetContentsOpen(contentsOpenType) is not { } content || Data.GetBattleScene(content.SceneId) is not { } scene) return;
        if (scene.IsTutorialScene()) Toast("SceneOpen_Tutorial_Desc");
        else windowController.OpenToastMessage(Format("SceneOpen_Desc", Text(scene.NameKey), content.EDifficulty.GetText()));
    }

    public void OnEnd_RewardWindowDirection()
    {
        if (State.changeHavingResults.Exists(IsLevelUp)) windowController.OpenWindowType<UIAccountLevelUpWindow>();
    }

    /// <summary>Removes the level-up from the list of changes, so that it doesn't appear again with the next attendance rewards.</summary>
    private static void ForgetLevelUp() => State.changeHavingResults = State.changeHavingResults.FindAll(static change => !IsLevelUp(change));

    private static bool IsLevelUp(ChangeHavingResult change) =>
        change is { reason: (int)ChangeHavingReasonType.AccountLevelUpReward, reasonId: 0 };
}
