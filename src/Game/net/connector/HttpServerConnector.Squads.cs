/*
 * Sends changes to squad presets: their members, their names, the preset used for a battle mode,
 * and their battle power. Nothing is changed locally here, so callers must wait for the response
 * handler before they rely on the new state.
 */
using Karvex.Misc;
using Karvex.Server.Protocol;

namespace Karvex.Server;

public sealed partial class HttpServerConnector
{
    /// <summary>
    /// updateType is passed as the enum itself, without the int cast used for battleMode, so its
    /// form in the JSON depends on how RecordJson writes enums.
    /// </summary>
    public void UpdateSquadMember(int presetId, int formationId, int characterId, FormationUpdateType updateType) =>
        Send("/character/updateSquadMember", new UpdateSquadMemberRequest
        {
            presetId = presetId,
            formationId = formationId,
            characterId = characterId,
            updateType = updateType,
        }, UpdateSquadMemberResponseHandler.Instance);

    public void ReleaseSquadMember(int presetId, int formationId, bool isAllRelease) =>
        Send("/character/releaseSquadMember",
            new ReleaseSquadMemberRequest { presetId = presetId, formationId = formationId, isAllRelease = isAllRelease },
            ReleaseSquadMemberResponseHandler.Instance);

    public void ChangePresetName(int presetId, string name) =>
        Send("/lobby/changePresetName",
            new ChangePresetNameRequest { presetId = presetId, name = name },
            ChangePresetNameResponseHandler.Instance);

    public void ChangeBattleModePreset(PresetBattleMode battleMode, int presetId) =>
        Send("/lobby/changeBattleModePreset",
            new ChangeBattleModeModePresetRequest { battleMode = (int)battleMode, presetId = presetId },
            ChangeBattleModeModePresetResponseHandler.Instance);

    /// <summary>
    /// The caller supplies battlePower, whereas StartStageBattle calculates it. The path is sent as
    /// written, so changing its capital U would change the URL.
    /// </summary>
    public void UpdateBattlePower(int presetId, int battlePower) =>
        Send("/character/UpdateBattlePower",
            new UpdateBattlePowerRequest { presetId = presetId, battlePower = battlePower },
            UpdateBattlePowerResponseHandler.Instance);
}
