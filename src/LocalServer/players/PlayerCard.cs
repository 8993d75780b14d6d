using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Players;

/// <summary>The player data for rankings and searches. Saved separately, so that the server doesn't have to load all accounts.</summary>
internal sealed class PlayerCard
{
    public int id;
    public string name = "";
    public int exp;
    public int portraitId;
    public int faceId;
    public string greeting = "";
    public int guildId;
    public long lastSeen;
    public ServerBattlePowerInfo battlePower = new(); // The battle power of the strongest preset.
    public List<int> savedModes = []; // Modes with a saved formation.
    public Dictionary<PvPType, int> scores = [];
    public int groundScore;
    public bool hasNoWeek; // Whether the end of the week has no effect on the player's duels and battleground.

    /// <summary>The names of the chapters (parts of a player's saved state) that contain the data of a card.</summary>
    public static IReadOnlyCollection<string> Sources { get; } = [nameof(Profile), nameof(Modes), nameof(Formations)];

    public static PlayerCard Of(int id, Profile profile, Modes modes, Formations formations) => new()
    {
        id = id,
        name = profile.account.nickName,
        exp = profile.account.exp,
        portraitId = profile.account.profilePortraitId,
        faceId = profile.account.representCharacterId,
        greeting = profile.account.greeting,
        guildId = profile.account.guildId,
        lastSeen = profile.lastSeen,
        battlePower = profile.battlePowers.MaxBy(one => one.battlePower) ?? new() { presetId = 1 },
        savedModes = [.. formations.saved.savedFormation.Select(one => one.battleMode).Distinct()],
        scores = modes.pvp.ToDictionary(one => (PvPType)one.pvpType, one => one.score),
        groundScore = modes.battleGround.bestScore,
        hasNoWeek = modes is { pvpBefore.Count: 0, battleGround.bestScore: 0, battleGroundBefore.reward: true }
            && !modes.pvp.Exists(static one => one.HasFought()),
    };
}
