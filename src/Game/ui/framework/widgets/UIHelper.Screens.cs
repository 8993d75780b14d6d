using Engine;
using Engine.UI;
using Karvex.UI;

namespace Karvex.Misc;

public static partial class UIHelper
{
    private const float WideScreen = 16 / 9f;

    /// <summary>Fills a drop-down with all world difficulties. Difficulties that aren't unlocked yet have a lock icon.</summary>
    public static void SetStageDifficultyDropDown(
        DropDown dropDown, IUICommonDataStore dataStore, StageBattleMode battleMode, SceneType sceneType, int sceneId)
    {
        var lockIcon = CodeHelper.GetSprite(CommonAtlas, "common_icon_lock2_lock");
        dropDown.Options =
        [
            .. from difficulty in Enum.GetValues<WorldDifficulty>()
               where difficulty != 0
               let isOpen = CodeHelper.CheckSceneOpenStageInfo(battleMode, sceneId, difficulty, out _)
               select new DropDownOption(difficulty.GetText(), isOpen ? null : lockIcon),
        ];
        dropDown.SetSilently(dataStore.GetSelectedWorldDifficulty() - 1);
        dropDown.Object.IsActive = sceneType == SceneType.Stage;
    }

    /// <summary>Scales the canvas so that its whole layout fits on the screen, regardless of the screen's aspect ratio.</summary>
    public static void SetCanvasScaler(CanvasScaler scaler)
    {
        var screen = scaler.World.Service<Screen>().Size;
        scaler.Match = screen.X / screen.Y < WideScreen ? 0 : 1;
    }

    /// <summary>Returns the colour, or white if the text isn't a valid colour.</summary>
    public static Color GetHexColor(string hexColor) => Color.TryParse(hexColor, out var color) ? color : Color.White;
}
