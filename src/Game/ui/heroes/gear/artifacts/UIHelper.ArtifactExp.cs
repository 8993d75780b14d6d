using Engine;
using Engine.UI;

namespace Karvex.Misc;

public static partial class UIHelper
{
    /// <param name="need">The experience needed for the next level, or 0 if the next level needs no experience or doesn't exist.</param>
    public static void ShowArtifactExp(SceneObject progress, Label text, Image bar, int exp, int need)
    {
        progress.IsActive = need > 0;
        if (need <= 0) return;
        text.Text = $"{CodeHelper.GetCommaDigit(exp)}/{CodeHelper.GetCommaDigit(need)}";
        bar.FillAmount = exp / (float)need;
    }
}
