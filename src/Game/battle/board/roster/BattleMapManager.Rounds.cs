using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Battle.Projectiles;
using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    /// <summary>The longest step of a fight, in seconds of game time: slightly more than a normal frame. Longer steps would skip hits.</summary>
    private const float LongestStep = 0.023f;

    public BattleState BattleState
    {
        get;
        private set
        {
            field = value;
            World.Current.Clock.LongestStep = value == BattleState.Battle ? LongestStep : float.PositiveInfinity;
        }
    }

    /// <summary>Raised when the player's side (Blue) has won the round.</summary>
    public Action? OnClearStage { get; set; }

    /// <summary>Raised when the player's side (Blue) has no units left. The argument is always false, because the player hasn't given up.</summary>
    public Action<bool>? OnFailStage { get; set; }

    /// <summary>Raised when only scarecrows are left on both sides.</summary>
    public Action? OnStandstill { get; set; }

    /// <summary>The number of enemies that have died in this battle, including those that were removed after a lost round.</summary>
    public int KillMonsterCount { get => Feats.toppledFoes; set => Feats.toppledFoes = value; }

    /// <summary>Whether any round of this battle was lost.</summary>
    public bool IsRoundFail => Feats.hasLostRound;

    public void ReadyToBattle()
    {
        BattleState = BattleState.Ready;
        DestroyProjectiles();
    }

    public bool IsReady() => BattleState == BattleState.Ready;

    public bool IsStartBattle() => BattleState == BattleState.Battle;

    public void SetForceBattleState(BattleState state) => BattleState = state;

    public void StartBattle()
    {
        PvpDamageUpRate = 1;
        BattleState = BattleState.Battle;
        InitNodeBattleInfos();
        foreach (var unit in GetAlivePlayers())
        {
            // Skip units that were killed by the start skills of other units.
            if (!unit.IsValid()) continue;
            StartBattlePlayer(unit);
            unit.TakeFreeCell();
        }

        foreach (var pet in pets)
        {
            pet.DisableUsedRoundSkill();
            pet.ResetPetStatus();
        }

        ClearDamageInfo();
        RemoveAllPlayerVisualEffect(false);
        foreach (var unit in GetAlivePlayers()) unit.PlayMaxBattleGradeEffect();
    }

    /// <summary>Makes the unit start fighting.</summary>
    public void StartBattlePlayer(BattlePlayer unit)
    {
        unit.PlayerState = PlayerState.Play;
        unit.CastStartSkill();
        // Fixed units, such as scarecrows, have no AI.
        if (unit.IsFixedType()) return;
        unit.StartBattle();
        unit.ChangeState(FindAttackTargetState.Instance);
    }

    /// <summary>Stops all units, removes their attached projectiles, waiting phantoms and most visual effects, and lets the winners cheer.</summary>
    public void EndFight(TeamType? winners)
    {
        // If the fight is still running, it ends early, for example because time is up or the player gives up.
        if (IsStartBattle()) BattleState = BattleState.GameOver;
        ForceChangeAllPlayerState(IdleState.Instance);
        foreach (var unit in GetValidPlayers()) unit.RestFromFight(isGlad: unit.TeamType == winners);
    }

    /// <summary>Removes a dead unit from the board. During a fight, ends the round if this was the last unit of its side.</summary>
    public void DeadPlayer(BattlePlayer unit)
    {
        RemovePlayer(unit);
        if (unit.TeamType == TeamType.Red) KillMonsterCount++;
        EndDecidedFight();
    }

    /// <summary>Ends the fight if a side has no units left. If both have none, the player's side has lost.</summary>
    public void EndDecidedFight()
    {
        if (!IsStartBattle()) return;
        if (!HasValidPlayer(TeamType.Blue)) BattleOverProcess(false);
        else if (!HasValidPlayer(TeamType.Red)) BattleOverProcess(true);
        else if (!HasFighter) OnStandstill?.Invoke();
    }

    public void ClearStageProcess(bool isRemovePlayer)
    {
        if (isRemovePlayer) RemoveAllBattlePlayers();
    }

    /// <summary>Ends the round immediately. The player's side wins if it has any units left.</summary>
    public void ForceClearStageRound()
    {
        StartBattle();
        RemoveAllPlayers(TeamType.Red);
    }

    /// <summary>Called when the battle scene ends.</summary>
    public void Reset()
    {
        BattleState = BattleState.Ready;
        DropInvalidPlayers();
        foreach (var unit in battlePlayers)
        {
            unit.Object.IsActive = false;
            unit.Object.Destroy();
        }

        battlePlayers.Clear();
        if (FindGrid() is { } found) found.Enabled = false;
    }

    /// <summary>Destroys all launched projectiles, except those that move with a unit.</summary>
    public void DestroyProjectiles()
    {
        foreach (var projectile in ProjectileParent?.GetComponentsInChildren<Projectile>() ?? []) projectile.Object.Destroy();
    }

    private bool HasValidPlayer(TeamType teamType) => battlePlayers.Exists(unit => unit.IsValid() && unit.TeamType == teamType);

    private void BattleOverProcess(bool isBlueWin)
    {
        DropInvalidPlayers();
        if (!isBlueWin || SceneType != SceneType.BattleGround)
            foreach (var unit in GetAlivePlayers()) unit.RemoveAllEffect();
        if (isBlueWin)
        {
            BattleState = BattleState.Clear;
            OnClearStage?.Invoke();
            return;
        }

        BattleState = BattleState.GameOver;
        // Set this flag before raising the event, because the event's handler saves the flag with the run.
        Feats.hasLostRound = true;
        OnFailStage?.Invoke(false);
    }
}
