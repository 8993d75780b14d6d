using Karvex.Data.Client;
using Karvex.Misc;

namespace Karvex.Battle;

/// <summary>What the artifacts of a formation do to its units.</summary>
public sealed class ArtifactApplier
{
    public List<ChangeStatusInfo> GetChangeStatusInfo(
        BattlePlayer unit, List<SynergyType> synergyTypes, BattleSpawnType battleSpawnType, int presetId, SceneType sceneType) => throw new NotImplementedException();

    public void Apply(BattlePlayer unit, BattleSpawnType battleSpawnType, SceneType sceneType) => throw new NotImplementedException();

    public void ApplyBattleStatusEffect(BattlePlayer unit, BattleSpawnType battleSpawnType, SceneType sceneType) => throw new NotImplementedException();
}
