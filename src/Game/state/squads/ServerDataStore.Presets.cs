using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>The names of the presets, and the selected preset of each battle mode.</summary>
public sealed partial class ServerDataStore
{
    public List<ServerBattlePresetName> GetBattlePresetNames() => battlePresetNames;

    public void ChangePresetName(int presetId, string name) =>
        battlePresetNames.Upsert(new() { presetId = presetId, name = name }, static one => one.presetId);

    /// <summary>Returns the record with the id of the preset that is selected for a battle mode.</summary>
    public ServerBattleModePreset? GetServerBattlePresetId(int battleMode) =>
        battleModePresets.Find(one => one.battleMode == battleMode);

    public void ChangeBattleModePreset(int battleMode, int presetId) =>
        battleModePresets.Upsert(new() { battleMode = battleMode, presetId = presetId }, static one => one.battleMode);
}
