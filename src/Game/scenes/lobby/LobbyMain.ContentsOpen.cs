using Karvex.Global;
using Karvex.Misc;
using Karvex.Server.Protocol;
using Karvex.UI.Window;

namespace Karvex.Scenes;

/// <summary>What a won stage has opened, what is still closed and why, and new account levels.</summary>
public sealed partial class LobbyMain
{
    /// <summary>One notice at a time: each opens the next when it closes.</summary>
    private void OpenContentsOpenWindow()
    {
        if (State.openedContents is [var first, ..])
            windowController.OpenWindowType<UIContentsOpenWindow>(window => window.contentsOpenType = first.EContentsOpenType);
    }

    public void OnClose_ContentsOpenWindow(ContentsOpenType contentsOpenType)
    {
        // While the window is made it reports that it is closed, and other windows are not there yet.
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

    /// <summary>It has been celebrated: the presents of a calendar, which join the newest changes, do not bring it again.</summary>
    private static void ForgetLevelUp() => State.changeHavingResults = State.changeHavingResults.FindAll(static change => !IsLevelUp(change));

    private static bool IsLevelUp(ChangeHavingResult change) =>
        change is { reason: (int)ChangeHavingReasonType.AccountLevelUpReward, reasonId: 0 };
}
