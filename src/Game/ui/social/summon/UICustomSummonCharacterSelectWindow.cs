/*
 * Offers the heroes whose Drawable and IsCustomPickup are both 1, ordered by id; the base class
 * displays them and submits the selection.
 */
using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UICustomSummonCharacterSelectWindow : UICustomSummonSelectWindow
{
    private protected override CommonDrawType DrawType => CommonDrawType.Character;

    private protected override List<Choice> GetChoices() =>
    [
        .. from hero in dataStore.GetCharacterDataAll()
           where hero.Drawable == 1 && hero.IsCustomPickup == 1
           orderby hero.Id
           select new Choice(hero.Id, hero.NameKey, hero.PortraitImg),
    ];
}
