using Karvex.Battle;
using Karvex.Battle.AI;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    /// <summary>The units on the ground, in the order in which they came.</summary>
    private readonly List<BattlePlayer> battlePlayers = [];

    public void AddPlayer(BattlePlayer unit)
    {
        unit.IsWaitPlayer = false;
        unit.EnableCollider(true);
        unit.onKillEnemy += OnKillEnemy;
        battlePlayers.Add(unit);
        MessageDispatcher.Instance.AddSender(unit);
    }

    /// <summary>Joins the running round at once.</summary>
    public void AddSummonPlayer(BattlePlayer unit)
    {
        AddPlayer(unit);
        StartBattlePlayer(unit);
    }

    public void RemovePlayer(BattlePlayer? unit) => Remove(unit, battlePlayers);

    /// <summary>Removes the unit from the ground or from the bench.</summary>
    public void RemovePlayer(int unitId)
    {
        var (onGround, onBench) = (GetBattlePlayer(unitId), GetWaitPlayer(unitId));
        RemovePlayer(onGround);
        RemoveWaitPlayer(onBench);
    }

    public BattlePlayer? GetBattlePlayer(int unitId) => battlePlayers.Find(unit => unit.Id == unitId);

    /// <summary>Looks on the ground, then on the bench.</summary>
    public BattlePlayer? GetPlayer(int unitId) => GetBattlePlayer(unitId) ?? GetWaitPlayer(unitId);

    public List<BattlePlayer> GetPlayers(List<int> characterIds) =>
        battlePlayers.FindAll(unit => characterIds.Contains(unit.GetCharacterId()));

    public List<BattlePlayer> GetAlivePlayers() => battlePlayers.FindAll(static unit => unit.PlayerState != PlayerState.Death);

    public List<BattlePlayer> GetAlivePlayersSameTeam(TeamType teamType) =>
        battlePlayers.FindAll(unit => unit.PlayerState != PlayerState.Death && unit.TeamType == teamType);

    public List<BattlePlayer> GetAlivePlayersOpponentTeam(TeamType teamType) =>
        battlePlayers.FindAll(unit => unit.PlayerState != PlayerState.Death && unit.TeamType != teamType);

    public bool IsExistBattlePlayers(TeamType teamType) => battlePlayers.Exists(unit => unit.TeamType == teamType);

    /// <summary>Strawmen alone would stand there for ever.</summary>
    public bool HasFighter => battlePlayers.Exists(static unit => !unit.IsFixedType());

    /// <summary>Both sides are there, and somebody will strike.</summary>
    public bool IsReadyToBattle() => IsExistBattlePlayers(TeamType.Blue) && IsExistBattlePlayers(TeamType.Red) && HasFighter;

    private void Remove(BattlePlayer? unit, List<BattlePlayer> from)
    {
        if (unit == null) return;
        unit.onKillEnemy -= OnKillEnemy;
        from.Remove(unit);
        MessageDispatcher.Instance.RemoveSender(unit);
    }

    private void DropInvalidPlayers() => battlePlayers.RemoveAll(static unit => !unit.IsValid());
}
