using Engine;
using Karvex.Battle.AI;
using Karvex.Battle.AI.State;
using Karvex.Data;
using Karvex.Global;

namespace Karvex.Battle;

/// <summary>The unit's life, from the start of a round to its death.</summary>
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

    /// <summary>Called at the end of a fight. Removes projectiles and effects, and lets winners cheer.</summary>
    public void RestFromFight(bool isGlad)
    {
        // Without these calls, projectiles and effects would remain visible for seconds.
        RemoveAttachedProjectiles();
        RemoveWaitingPhantom();
        RemoveVisualEffectAll(isIncludeStatusEffect: false);
        if (!isGlad) return;
        // Hide the HP bar, because it would cover the cheering unit's face.
        EnableHPBar(false);
        if (!IsFixedType()) Cheer();
    }

    public bool IsDied() => PlayerState == PlayerState.Death;

    public void Death() => DeathProcess(isForce: false);

    /// <summary>Kills the unit without showing its death.</summary>
    public void ForceDeath() => DeathProcess(isForce: true);

    /// <summary>Sets the unit's duplicate. A previous duplicate disappears.</summary>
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

    /// <summary>Destroys the unit and its HP bar.</summary>
    public void DestroyProcess()
    {
        SetOccupyNode(false);
        RemoveAttachedProjectiles();
        visualEffectPlayer.LeaveObject();
        Object.Destroy();
        hpBar.OrNone()?.Object.Destroy();
    }

    /// <summary>Kills the unit. A unit that has been thrown into the air continues its flight and is removed after it has landed.</summary>
    public void DeathProcess(bool isForce)
    {
        var isLaunched = GetCurrentState() is KnockbackJumpState;
        if (IsDied())
        {
            // A dead unit can't die again, but its body can be removed.
            if (isForce && !isLaunched) DestroyProcess();
            return;
        }

        if (!isForce && ReviveGuildRaidBoss()) return;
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

    /// <summary>Revives the boss of a guild raid at a higher level.</summary>
    /// <returns>False if the unit isn't such a boss or already has the highest level.</returns>
    private bool ReviveGuildRaidBoss()
    {
        if (CharacterData is not { IsGuildRaidBoss: 1 } || guildRaidBossStep >= GameFixedConfig.GUILD_RAID_MAX_STEP) return false;
        CreateInfo.level += GameFixedConfig.GUILD_RAID_INCREASE_LEVEL;
        ResetStatus(isResetSkill: false);
        onChangedBossStep?.Invoke(++guildRaidBossStep);
        status.ApplyPowerBuff(ClientDataStore.Instance.GetGameConfigValueFloat("GuildRaidBossAttackPowerUpRate"));
        return true;
    }
}
