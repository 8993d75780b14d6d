using Karvex.Battle;
using Karvex.Battle.AI;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    /// <summary>The units on the board, in the order in which they were added. Units on the bench aren't included.</summary>
    private readonly List<BattlePlayer> battlePlayers = [];

    public void AddPlayer(BattlePlayer unit)
    {
        unit.IsWaitPlayer = false;
        unit.EnableCollider(true);
        unit.onKillEnemy += OnKillEnemy;
        battlePlayers.Add(unit);
        MessageDispatcher.Instance.AddSender(unit);
    }

    /// <summary>Adds a unit that joins the current round immediately.</summary>
    public void AddSummonPlayer(BattlePlayer unit)
    {
        AddPlayer(unit);
        StartBattlePlayer(unit);
    }

    public void RemovePlayer(BattlePlayer? unit) => Remove(unit, battlePlayers);

    /// <summary>Removes the unit from the board or from the bench.</summary>
    public void RemovePlayer(int unitId)
    {
        var (onGround, onBench) = (GetBattlePlayer(unitId), GetWaitPlayer(unitId));
        RemovePlayer(onGround);
        RemoveWaitPlayer(onBench);
    }

    public BattlePlayer? GetBattlePlayer(int unitId) => battlePlayers.Find(unit => unit.Id == unitId);

    /// <summary>Returns the unit with this id on the board or, if there is none, on the bench.</summary>
    public BattlePlayer? GetPlayer(int unitId) => GetBattlePlayer(unitId) ?? GetWaitPlayer(unitId);

    public List<BattlePlayer> GetPlayers(List<int> characterIds) =>
        battlePlayers.FindAll(unit => characterIds.Contains(unit.GetCharacterId()));

    public List<BattlePlayer> GetAlivePlayers() => battlePlayers.FindAll(static unit => unit.PlayerState != PlayerState.Death);

    public List<BattlePlayer> GetAlivePlayersSameTeam(TeamType teamType) =>
        battlePlayers.FindAll(unit => unit.PlayerState != PlayerState.Death && unit.TeamType == teamType);

    public List<BattlePlayer> GetAlivePlayersOpponentTeam(TeamType teamType) =>
        battlePlayers.FindAll(unit => unit.PlayerState != PlayerState.Death && unit.TeamType != teamType);

    public bool IsExistBattlePlayers(TeamType teamType) => battlePlayers.Exists(unit => unit.TeamType == teamType);

    /// <summary>Whether any unit can fight. If only scarecrows are left, the fight would never end.</summary>
    public bool HasFighter => battlePlayers.Exists(static unit => !unit.IsFixedType());

    /// <summary>Whether both sides have units on the board, and at least one of these units can fight.</summary>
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
