using Engine.UI;
using Karvex.Data.Client;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <param name="next">The next grade, or null at the highest grade, where the bar is full.</param>
    public static void SetPetCardProgress(Label text, Image bar, int card, ClientPetGrade? next)
    {
        ShowCardProgress(text, bar, card, next?.Card);
    }
}
