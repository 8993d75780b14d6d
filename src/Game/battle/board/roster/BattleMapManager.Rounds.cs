using Engine;
using Karvex.Battle;
using Karvex.Battle.AI;
using Karvex.Battle.Projectiles;
using Karvex.Misc;

namespace Karvex.Global;

public sealed partial class BattleMapManager
{
    /// <summary>Seconds of game time: more than a frame counts at the usual rate and speed. With longer ones blows would be lost.</summary>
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

    /// <summary>Blue has won the round.</summary>
    public Action? OnClearStage { get; set; }

    /// <summary>Blue has lost the round; the flag says that it was forced.</summary>
    public Action<bool>? OnFailStage { get; set; }

    /// <summary>Only strawmen are left on both sides.</summary>
    public Action? OnStandstill { get; set; }

    /// <summary>Red units that have died in this battle, between rounds too.</summary>
    public int KillMonsterCount { get => Feats.toppledFoes; set => Feats.toppledFoes = value; }

    /// <summary>Some round of this battle was lost.</summary>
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
            // What others cast at the start can kill.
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

    /// <summary>A fixed unit only casts what it casts at the start; it has no AI.</summary>
    public void StartBattlePlayer(BattlePlayer unit)
    {
        unit.PlayerState = PlayerState.Play;
        unit.CastStartSkill();
        if (unit.IsFixedType()) return;
        unit.StartBattle();
        unit.ChangeState(FindAttackTargetState.Instance);
    }

    /// <summary>Nobody does any more what the fight has set going, and the winners are glad.</summary>
    public void EndFight(TeamType? winners)
    {
        // Time is up, or the player gives up: nobody has won it.
        if (IsStartBattle()) BattleState = BattleState.GameOver;
        ForceChangeAllPlayerState(IdleState.Instance);
        foreach (var unit in GetValidPlayers()) unit.RestFromFight(isGlad: unit.TeamType == winners);
    }

    /// <summary>Takes a dead unit off the board; the round ends with the last of a side.</summary>
    public void DeadPlayer(BattlePlayer unit)
    {
        RemovePlayer(unit);
        if (unit.TeamType == TeamType.Red) KillMonsterCount++;
        EndDecidedFight();
    }

    /// <summary>With both sides gone Blue has lost.</summary>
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

    /// <summary>Ends the round at once; Blue wins it with any unit left.</summary>
    public void ForceClearStageRound()
    {
        StartBattle();
        RemoveAllPlayers(TeamType.Red);
    }

    /// <summary>Called at the end of the battle scene.</summary>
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

    /// <summary>Those in flight; what lies in the pool stays.</summary>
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
        // Whoever is told stores the run with it.
        Feats.hasLostRound = true;
        OnFailStage?.Invoke(false);
    }
}
