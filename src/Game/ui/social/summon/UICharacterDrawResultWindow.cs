/*
 * Shows the heroes drawn in a summon as cards that start face down. LoadCards fetches the draws,
 * merges large batches, fills a slot for each entry and returns their number, while Cards exposes
 * the same slots to the base class.
 */
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed class UICharacterDrawResultWindow : UIDrawResultWindow
{
    private readonly List<UICharacterDrawResultSlot> slots = [];

    protected override IReadOnlyList<UIDrawResultSlot> Cards => slots;

    public void OnClick_ChracterDrawConfirm()
    {
        BackWindow();
        // BackWindow may leave the window open, so the confirmation is sent only once it has
        // really closed.
        if (!IsOpened) eventHandler.OnClick_CharacterDrawConfirm();
    }

    protected override int LoadCards()
    {
        var drawn = Merge(dataStore.GetDrawnCharacters());
        UIHelper.CreateSlot(nameof(UICharacterDrawResultSlot), slots, grid.Object, 1, drawn.Count);
        UIHelper.ShowSlots(slots, drawn, ShowCard);
        return drawn.Count;
    }

    /// <summary>Merges the cards of 50 or 100 summons, so that each hero is shown once. Heroes with the most cards come first.</summary>
    private static List<ServerDrawnCharacter> Merge(List<ServerDrawnCharacter> drawn)
    {
        // Smaller draws stay as they are: 10 summons give 10 cards, even if a hero repeats. In a
        // batch of 50, entries of 3 and 5 cards for one hero become a single entry of 8.
        if (drawn.Count is not ((int)DrawCountType.Count50 or (int)DrawCountType.Count100)) return drawn;
        return
        [
            .. from one in drawn
               group one by one.characterId into same
               let cards = same.Sum(one => one.card)
               orderby cards descending
               select new ServerDrawnCharacter
               {
                   characterId = same.Key,
                   card = cards,
                   isNewCharacter = same.Any(one => one.isNewCharacter),
                   isSpecialSummon = same.Any(one => one.isSpecialSummon),
               },
        ];
    }

    private void ShowCard(UICharacterDrawResultSlot slot, ServerDrawnCharacter drawn)
    {
        var hero = dataStore.GetCharacterData(drawn.characterId);
        slot.LoadSpine(hero?.SpineName ?? "");
        slot.SetCard(drawn.card);
        slot.SetIsSpecial(drawn.isSpecialSummon);
        slot.newText.Enabled = drawn.isNewCharacter;
        slot.nameText.Text = GetText(hero?.NameKey ?? "");
        ShowProgress(slot, drawn.characterId);
        // Must come after LoadSpine, which makes the spine visible; Cover hides it again until the
        // card is turned over.
        slot.Cover();
    }

    private void ShowProgress(UICharacterDrawResultSlot slot, int characterId)
    {
        var owned = dataStore.GetServerCharacter(characterId);
        // A hero the player doesn't own counts as grade 0, so the row for level 1 sets the goal.
        // Without a row for the next grade, the goal is null.
        var next = dataStore.GetCharacterPromotion().Find(row => row.Level == (owned?.grade ?? 0) + 1);
        UIHelper.ShowCardProgress(slot.cardProgressText, slot.cardProgressImg, owned?.card ?? 0, next?.Exp);
    }
}
