/*
 * Plays one battle from the lobby and back, with WatchedFrames timing each action under its own
 * name. Visit waits for the battle scene, lets ScriptedPlayer clear the screen, and has
 * OpenWindows open and close the battle's windows in turn. Then it refreshes, buys and merges
 * characters and runs the fight for 600 frames. The scene is entered through CommonObject, so the
 * run must already have one.
 */
using Karvex.Battle;
using Karvex.Data.Client;
using Karvex.Global;
using Karvex.Scenes;
using Karvex.Tests.Play;
using Karvex.UI.Window;

namespace Karvex.Bench;

/// <summary>Plays the program's first battle: opens its windows, then runs the first fight.</summary>
internal sealed class BattleTour(ProgramRun run, WatchedFrames frames)
{
    public void Visit()
    {
        var common = run.Find<CommonObject>()!;
        // Both conditions are needed, because BattleMain can exist while the loading window still
        // covers it. All frames up to that point count for this entry.
        frames.Watch("into the first battle", () => common.serverConnector.StartStageBattle(1, false, false),
            until: () => run.Find<BattleMain>() != null && !common.loadingWindow.Object.IsActive);
        var battle = run.Find<BattleMain>()!;
        frames.Watch("its first seconds", static () => { }, frames: 120);
        var player = new ScriptedPlayer(run.World);
        player.ClearScreen();
        OpenWindows(SceneParts.WindowsOf(battle));
        player.ClearScreen();

        battle.OnDrawn_Roulette(new ClientBattleRoulette { ItemType = "BattleGold", Count = 500 });
        frames.Watch("new offers", battle.OnClick_RefreshSaleCharacters);
        frames.Watch("buy all", battle.OnClick_BuyAllCharacter);
        frames.Watch("merge all", battle.OnClick_AutoCharacterUpgrade);
        while (!BattleMapManager.Instance.IsStartBattle()) player.PlayOn(battle);
        frames.Watch("the first fight", static () => { }, frames: 600);
        frames.Watch("back into the lobby", () => common.LoadScene(CommonObject.LobbyScene, hideLoadingWindow: true),
            until: () => run.Find<LobbyMain>() != null && !common.loadingWindow.Object.IsActive);
    }

    private void OpenWindows(UIWindowController windows)
    {
        foreach (var name in SceneWindows.Battle)
        {
            // Skip banners and result windows, because they continue or end the battle.
            if (name.Contains("Result") || name.Contains("Clear") || name.Contains("State")) continue;
            // Hidden objects are searched too, because a window that is not open may be inactive.
            // A name without a window gives null and is skipped below.
            var window = run.World.Scenes.FindComponents<UIWindowBase>(includeHidden: true).Find(window => window.Object.Name == name);
            if (window is null or { Layer: WindowLayer.Notice } or { isBaseWindow: true }) continue;
            frames.Watch($"in battle: {name}", () => windows.OpenWindow(window), frames: 10);
            windows.CloseWindow(window);
            frames.Rest(2);
        }
    }
}
