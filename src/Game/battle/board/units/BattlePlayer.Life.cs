using Engine;
using Karvex.Battle.AI;
using Karvex.Battle.AI.State;
using Karvex.Data;
using Karvex.Global;

namespace Karvex.Battle;

/// <summary>From the start of a round to its death.</summary>
public sealed partial class BattlePlayer
{
    private readonly List<BattlePlayer> summonedPlayers = [];
    private BattlePlayer? duplicatedCharacter;
    private int guildRaidBossStep = 1;

    public void StartBattle()
    {
        status.OnChangeMpCurrent();
        artifactApplier.ApplyBattleStatusEffect(this);
    }

    public void ResetRoundProperties()
    {
        skillController.EnableCastOnceSkills(true);
        ResetMp();
        status.SetStartProperties();
    }

    /// <summary>What its skills have put on it would go on for seconds, and the bar of a winner would lie across its face.</summary>
    public void RestFromFight(bool isGlad)
    {
        RemoveAttachedProjectiles();
        RemoveWaitingPhantom();
        RemoveVisualEffectAll(isIncludeStatusEffect: false);
        if (!isGlad) return;
        EnableHPBar(false);
        if (!IsFixedType()) Rejoice();
    }

    public bool IsDied() => PlayerState == PlayerState.Death;

    public void Death() => DeathProcess(isForce: false);

    /// <summary>Gone at once, without a death to see.</summary>
    public void ForceDeath() => DeathProcess(isForce: true);

    /// <summary>The one before vanishes.</summary>
    public void SetDuplicateCharacter(BattlePlayer player)
    {
        duplicatedCharacter.OrNone()?.ForceDeath();
        duplicatedCharacter = player;
    }

    public void AddSummonedCharacter(BattlePlayer player) => summonedPlayers.Add(player);

    public void RemoveSummonedPlayers()
    {
        foreach (var summoned in summonedPlayers.ToArray()) summoned.OrNone()?.ForceDeath();
        summonedPlayers.Clear();
    }

    /// <summary>Takes the unit and its bar off the scene.</summary>
    public void DestroyProcess()
    {
        SetOccupyNode(false);
        RemoveAttachedProjectiles();
        visualEffectPlayer.LeaveObject();
        Object.Destroy();
        hpBar.OrNone()?.Object.Destroy();
    }

    /// <summary>A unit that flies from a blow stays in the air and leaves the board when it lands.</summary>
    public void DeathProcess(bool isForce)
    {
        var isLaunched = GetCurrentState() is KnockbackJumpState;
        if (IsDied())
        {
            // Nobody dies twice; whoever still lies there can be cleared away.
            if (isForce && !isLaunched) DestroyProcess();
            return;
        }

        if (!isForce && RaiseGuildRaidBoss()) return;
        visualEffectPlayer.RemoveEffectAllDeath();
        RemoveAttachedProjectiles();
        RemoveWaitingPhantom();
        RemoveSummonedPlayers();
        UnFreeze();
        EnableAIPath(false);
        PlayerState = PlayerState.Death;
        if (!isForce && !isLaunched) FallOver();
        onDied?.Invoke(new CharacterDieInfo(this, CreateInfo.dropItems));
        SetOccupyNode(false);
        if (!isLaunched) Board.DeadPlayer(this);
        EnableHPBar(false);
        EnableCollider(false);
        if (isForce && !isLaunched) DestroyProcess();
    }

    private void FallOver()
    {
        ChangeState(DeathState.Instance);
        ChangeAnimLastDirection("death");
        PlayVisualEffectPointFollow(deathEffectName);
    }

    /// <summary>The boss of a guild raid comes back stronger until its last step.</summary>
    private bool RaiseGuildRaidBoss()
    {
        if (CharacterData is not { IsGuildRaidBoss: 1 } || guildRaidBossStep >= GameFixedConfig.GUILD_RAID_MAX_STEP) return false;
        CreateInfo.level += GameFixedConfig.GUILD_RAID_INCREASE_LEVEL;
        ResetStatus(isResetSkill: false);
        onChangedBossStep?.Invoke(++guildRaidBossStep);
        status.ApplyPowerBuff(ClientDataStore.Instance.GetGameConfigValueFloat("GuildRaidBossAttackPowerUpRate"));
        return true;
    }
}
