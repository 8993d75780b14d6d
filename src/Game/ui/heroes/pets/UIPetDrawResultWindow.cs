/*
 * Shows the result of drawing pets, with large draws reduced to one cell for each pet. LoadCards
 * takes the drawn pets from the data store, passes them through Merge, asks for that many cells
 * and has ShowCard fill them, then returns the number of entries. Cards hands the same list of
 * cells to the base window.
 */
using Karvex.Misc;
using Karvex.Server.Data;
using Karvex.UI.Slot;
using static Karvex.Global.TextManagerExtension;

namespace Karvex.UI.Window;

public sealed class UIPetDrawResultWindow : UIDrawResultWindow
{
    private readonly List<UIPetDrawResultSlot> slots = [];

    protected override IReadOnlyList<UIDrawResultSlot> Cards => slots;

    protected override int LoadCards()
    {
        var drawn = Merge(dataStore.GetDrawnPets());
        UIHelper.CreateSlot(nameof(UIPetDrawResultSlot), slots, grid.Object, 1, drawn.Count);
        UIHelper.ShowSlots(slots, drawn, ShowCard);
        return drawn.Count;
    }

    /// <summary>Merges the cards of 50 or 100 summons, so that each pet is shown once. Pets with the most cards come first.</summary>
    private static List<ServerDrawnPet> Merge(List<ServerDrawnPet> drawn)
    {
        // A list of another length is returned as it is, so repeated pets keep separate cells in
        // the order drawn. In a list of 50, entries of one pet with 3, 2 and 5 cards become a
        // single entry with 10.
        if (drawn.Count is not ((int)DrawCountType.Count50 or (int)DrawCountType.Count100)) return drawn;
        return
        [
            .. from one in drawn
               group one by one.petId into same
               let cards = same.Sum(one => one.card)
               orderby cards descending
               select new ServerDrawnPet { petId = same.Key, card = cards, isSpecialSummon = same.Any(one => one.isSpecialSummon) },
        ];
    }

    private void ShowCard(UIPetDrawResultSlot slot, ServerDrawnPet drawn)
    {
        var pet = dataStore.GetPetData(drawn.petId);
        slot.LoadSpine(pet?.SpineName ?? "");
        slot.SetIsSpecial(drawn.isSpecialSummon);
        slot.nameText.Text = GetText(pet?.NameKey ?? "");
        slot.cardText.Text = $"+{drawn.card}";
        var owned = dataStore.GetServerPet(drawn.petId);
        // A pet without a record counts as grade 0, so its progress uses the row of grade 1. At
        // the highest grade no row matches, and next is null.
        var next = dataStore.GetPetGradeData().Find(row => row.Grade == (owned?.grade ?? 0) + 1);
        UIHelper.SetPetCardProgress(slot.cardProgressText, slot.cardProgressImg, owned?.card ?? 0, next);
        slot.Cover();
    }
}
