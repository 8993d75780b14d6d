using Engine.UI;
using Karvex.Battle;
using Karvex.Misc;

namespace Karvex.UI;

/// <summary>The heroes who fought. They stand on the result's panel, half of them on each side of the title.</summary>
public sealed class UIResultSquad : Widget
{
    /// <summary>The maximum distance between neighbouring heroes on the same side of the title.</summary>
    private const float MostStep = 130;

    /// <summary>The maximum distance from the middle of the screen to a hero. It leaves room for large weapons.</summary>
    private const float LastPlace = 840;

    /// <summary>The distance from the middle of the screen to the heroes next to the title.</summary>
    public float firstPlace = 430;

    public List<UISpineLoader> figures = [];

    /// <param name="hasWon">True if the heroes cheer, false if they hang their heads, or null for a draw.</param>
    public void Show(List<BattleCharacterData> heroes, bool? hasWon)
    {
        var pose = hasWon switch { true => "cheer", false => "sad", null => "idle" };
        var step = Math.Min(MostStep, (LastPlace - firstPlace) / Math.Max((heroes.Count - 1) / 2, 1));
        // The strongest heroes stand next to the title and are drawn last, in front of the others.
        var places = heroes.OrderByDescending(static hero => hero.Grade).Take(figures.Count).Index().Reverse();
        foreach (var (figure, (place, hero)) in figures.Zip(places))
        {
            figure.Rect.AnchoredPosition = new((firstPlace + place / 2 * step) * (place % 2 == 0 ? -1 : 1), 0);
            figure.LoadSpine(CodeHelper.GetCharacterSkinSpine(hero.characterData.characterId), pose);
        }
    }
}
