/*
 * Creates a squad page under the parent and hands it its callback, data store, event handler and
 * mode. Init draws no squad, so the caller still has to choose a preset and have it drawn.
 */
using Engine;
using Karvex.UI;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <param name="onClickPresetNum">Called when another preset has been selected.</param>
    public static UIEditSquadPage CreateEditSquadPage(SceneObject parent, Action<int>? onClickPresetNum,
        IUICommonDataStore dataStore, IUILobbyEventHandler eventHandler, PresetBattleMode battleMode)
    {
        var page = CreateSlot<UIEditSquadPage>(nameof(UIEditSquadPage), null, parent)
            ?? throw new InvalidOperationException($"There is no template '{nameof(UIEditSquadPage)}'.");
        page.onClickPresetNum = onClickPresetNum;
        page.Init(dataStore, eventHandler, battleMode);
        return page;
    }
}
