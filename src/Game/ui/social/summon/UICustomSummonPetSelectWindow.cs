using Karvex.Misc;

namespace Karvex.UI.Window;

public sealed class UICustomSummonPetSelectWindow : UICustomSummonSelectWindow
{
    private const int FirstGrade = 1;

    private protected override CommonDrawType DrawType => CommonDrawType.Pet;

    /// <summary>Returns one choice for each pet. Only the table rows for the first grade are used, because there is a row for every grade.</summary>
    private protected override List<Choice> GetChoices() =>
    [
        .. from pet in dataStore.GetPetData()
           where pet.Grade == FirstGrade
           orderby pet.Id
           select new Choice(pet.Id, pet.NameKey, pet.PortraitImg),
    ];
}
