/*
 * Shows the synergies that a battle scene favours and formats the size of their bonus.
 * ShowSynergyBuffs picks one table row for each synergy and creates missing slots, then leaves the
 * filling to UpdateSynergySlot.
 */
using Engine;
using Karvex.Data.Client;
using Karvex.UI;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.Misc;

/// <summary>Helper methods for synergy buffs. In some scenes, heroes of certain synergies deal more damage.</summary>
public static partial class UIHelper
{
    /// <param name="eventHandler">Null for icons that can't be tapped.</param>
    public static void ShowSynergyBuffs(ClientBattleScene scene, List<UILobbySynergySlot> slots, SceneObject grid,
        IUICommonDataStore dataStore, IUILobbyEventHandler? eventHandler)
    {
        List<ClientBattleSynergy> synergies =
        [
            .. dataStore.GetBattleSynergyData()
                .Where(row => scene.BuffSynergyList.Contains(row.GetSynergyType()))
                .DistinctBy(row => row.GetSynergyType())
                .OrderBy(row => row.GetSynergyType()),
        ];
        CreateSlot(nameof(UILobbySynergySlot), slots, grid, 1, synergies.Count);
        // UpdateSynergySlot only switches slots on, so slots left over from a scene with more
        // synergies must be hidden first.
        foreach (var slot in slots) slot.Object.IsActive = false;
        UpdateSynergySlot(synergies, slots, isShowText: false, eventHandler);
    }

    /// <summary>
    /// The rate is a fraction: 0.125 becomes 12.5, rounded to one decimal place.
    /// </summary>
    public static string GetSynergyBuffText(ClientBattleScene scene) =>
        string.Format(GetText("SynergyBuffIncreaseDesc"), MathF.Round(scene.BuffSynergyPowerRate * 100, 1));
}
