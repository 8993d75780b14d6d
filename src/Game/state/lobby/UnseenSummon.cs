using Engine;
using Karvex.Server.Data;

namespace Karvex.Global;

/// <summary>
/// The summoned heroes and pets that the player hasn't seen yet. They are saved, because the program may end before they are shown.
/// </summary>
public sealed class UnseenSummon
{
    public ulong accountId;
    public List<ServerDrawnCharacter> heroes = [];
    public List<ServerDrawnPet> pets = [];

    private static ClientLocalDataStore Device => ClientLocalDataStore.Instance;

    private static ServerDataStore State => ServerDataStore.Instance;

    public static void Keep(List<ServerDrawnCharacter> heroes, List<ServerDrawnPet> pets) =>
        Device.UnseenSummon = GeneralJson.Write(new UnseenSummon { accountId = State.account.id, heroes = heroes, pets = pets });

    /// <summary>Returns the saved summon if it belongs to the signed-in player.</summary>
    public static UnseenSummon? Find() =>
        GeneralJson.ReadIfSound<UnseenSummon>(Device.UnseenSummon) is { heroes: not null, pets: not null } summon
            && summon.accountId == State.account.id
            ? summon : null;

    public static void Forget() => Device.UnseenSummon = "";
}
