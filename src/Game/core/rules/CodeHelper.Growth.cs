/*
 * Compares what the player holds with the table row for the next grade to tell whether a hero, pet
 * or artifact can be upgraded. Heroes, pets and artifacts come from the trial roster or the normal
 * one, but gold, materials and master cards come from the player's own store in both cases.
 * Without an owned entry or a next row, which is the case at the highest grade, the answer is
 * false. The checks spend nothing.
 */
using Karvex.Data;
using Karvex.Data.Client;
using Karvex.Global;

namespace Karvex.Misc;

/// <summary>Whether something can grow now, from the trial roster while the squad for a trial is edited.</summary>
public static partial class CodeHelper
{
    /// <summary>
    /// Evaluated anew on each call, so the same id can give another answer once the edit window
    /// opens or closes.
    /// </summary>
    private static bool IsTrialRosterUsed =>
        ClientLocalDataStore.Instance.IsLastSelectedTrialPresetId() && ClientLocalDataStore.Instance.IsOpenEditSquadWindow;

    /// <summary>The way to the next level; at the highest one the bar shows the last way again.</summary>
    public static CharacterExpInfo GetCharacterExpInfo(int curLevel, int exp, IReadOnlyList<ClientCharacterExp> characterExp)
    {
        var next = characterExp.FirstOrDefault(row => row.Level == curLevel + 1);
        // At the highest level no next row exists, so the current level's row supplies the needed
        // experience. First throws if that row is missing too.
        var row = next ?? characterExp.First(row => row.Level == curLevel);
        return new(exp, row.Exp, next == null);
    }

    /// <param name="useMasterCardCount">Master cards that stand in for missing cards of the hero.</param>
    public static bool CanCharacterPromotion(int characterId, out int useMasterCardCount)
    {
        // The count stays 0 if the cards don't suffice, but it is also set when only gold or
        // material is lacking, so callers must check the result as well.
        useMasterCardCount = 0;
        var player = ServerDataStore.Instance;
        var hero = IsTrialRosterUsed ? player.GetTrialCharacter(characterId) : player.GetCharacter(characterId);
        if (hero == null || ClientDataStore.Instance.GetCharacterPromotion(hero.grade + 1) is not { } next) return false;
        var hasCards = hero.card + player.GetItemStackCount(ItemType.CharacterMasterCard) >= next.Exp;
        // If 50 cards are needed, 30 hero cards and 25 master cards suffice, and 20 master cards
        // are used. With 60 hero cards, Max keeps the count at 0.
        if (hasCards) useMasterCardCount = Math.Max(0, next.Exp - hero.card);
        return hasCards && CanPay(next.Gold, next.MaterialItemId, next.MaterialItemCount);
    }

    /// <summary>
    /// Pets need only their own cards and gold. Master cards don't count here, and there is no
    /// material to check with CanPay.
    /// </summary>
    public static bool CanPetPromotion(int petDid)
    {
        var player = ServerDataStore.Instance;
        var pet = IsTrialRosterUsed ? player.GetTrialPet(petDid) : player.GetPet(petDid);
        return pet != null
            && ClientDataStore.Instance.GetPetGradeData().Find(row => row.Grade == pet.grade + 1) is { } next
            && pet.card >= next.Card && player.account.gold >= next.Gold;
    }

    public static bool CanEnhanceArtifact(int artifactId)
    {
        var player = ServerDataStore.Instance;
        var artifact = IsTrialRosterUsed
            ? player.GetTrialArtifact(artifactId)
            : player.GetArtifact(BattleSpawnType.OwnPlayer, artifactId);
        // The artifact's grade is matched with the table's Level column: grade 3 looks for the row
        // with level 4.
        return artifact != null
            && ClientDataStore.Instance.GetArtifactExp().Find(row => row.Level == artifact.grade + 1) is { } next
            && CanPay(next.Gold, next.MaterialItemId, next.MaterialItemCount);
    }

    public static bool CheckCharacterStoryReward(int characterId) => ServerDataStore.Instance.CheckCharacterStoryAlarm(characterId);

    public static bool CheckCharacterStoryReward(int characterId, int grade) =>
        ServerDataStore.Instance.CheckCharacterStoryAlarm(characterId, grade);

    private static bool CanPay(int gold, int itemId, int itemCount) =>
        ServerDataStore.Instance.account.gold >= gold && ServerDataStore.Instance.GetItemStackCount(itemId) >= itemCount;
}
