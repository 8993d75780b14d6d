using Karvex.LocalServer.Rules;

namespace Karvex.LocalServer.Players;

/// <summary>
/// What rankings and the search for somebody need to know of a player. It follows from the player's chapters and is kept beside them,
/// so that nobody has to read the accounts of all to find a few.
/// </summary>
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
    public ServerBattlePowerInfo battlePower = new(); // That of the strongest preset.
    public List<int> savedModes = []; // Those with a formation of their own.
    public Dictionary<PvPType, int> scores = [];
    public int groundScore;
    public bool hasNoWeek; // Nothing of this player's ends with the week.

    /// <summary>The chapters that it follows from.</summary>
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
