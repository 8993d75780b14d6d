using System.Numerics;
using Engine.UI;

namespace Karvex.UI.Window;

/// <summary>The narrator of the tutorial. If possible, he is placed where he doesn't cover the highlighted part of the screen.</summary>
public sealed partial class UITutorialWindow
{
    /// <summary>The id of the hero who is the narrator. His name and picture are set in the window's template.</summary>
    public const int AideId = 16;

    private const float Tall = 440, Short = 240;

    /// <summary>How far the text panel covers the narrator, in canvas units.</summary>
    private const float Overlap = 60;

    /// <summary>The minimum distance of the narrator and the text from the highlighted area, in canvas units.</summary>
    private const float Gap = 24;

    public Image dialogAide = null!;
    public Label aideNameText = null!;

    private void PlaceAide(Box hole)
    {
        var words = Box.Around(dialog.Rect!.AnchoredPosition, dialog.Rect.Size);
        var screen = Box.Around(Vector2.Zero, Rect.Size);
        var skip = skipBtn.Object.IsActive ? Box.Around(MiddleOf(skipBtn.Rect), skipBtn.Rect.Size) : default;
        // Possible places for the narrator. The first place with enough room is used.
        Stand[] stands =
        [
            // Next to the text panel.
            Stand.At(words.Min.X + Overlap, Feet(Tall), Tall, isTurned: false),
            Stand.At(words.Max.X - Overlap, Feet(Tall), Tall, isTurned: true),
            // Behind the text panel, which covers the narrator's feet.
            Stand.At(words.Min.X + Overlap + Stand.Width * Tall, words.Max.Y - Overlap, Tall, isTurned: false),
            Stand.At(words.Max.X - Overlap - Stand.Width * Tall, words.Max.Y - Overlap, Tall, isTurned: true),
            // Next to the highlighted area.
            Stand.At(hole.Min.X - Gap, Feet(Tall), Tall, isTurned: false),
            Stand.At(hole.Max.X + Gap, Feet(Tall), Tall, isTurned: true),
        ];
        var free = Array.FindIndex(stands, stand => screen.Holds(stand.Body) && !stand.Body.Meets(hole) && !stand.Body.Meets(skip));
        var chosen = free < 0 ? Stand.At(words.Min.X + Overlap, Feet(Short), Short, isTurned: false) : stands[free];
        (dialogAide.Rect.AnchoredPosition, dialogAide.Rect.Size) = (chosen.Middle - dialog.Rect.AnchoredPosition, new(chosen.Size));
        dialogAide.Object.LocalScale = new(chosen.IsTurned ? -1 : 1, 1, 1);
        aideNameText.Align = chosen.IsTurned ? Align.Right : Align.Left;

        float Feet(float size) => Math.Max(Math.Min(words.Min.Y, screen.Max.Y - Stand.Height * size), screen.Min.Y);
    }

    /// <param name="Middle">The centre of the narrator's picture on the screen.</param>
    /// <param name="IsTurned">Whether the picture is mirrored.</param>
    private readonly record struct Stand(Vector2 Middle, float Size, bool IsTurned)
    {
        /// <summary>How far the narrator extends from the centre of the picture in each direction, as a fraction of the picture's size.</summary>
        private const float Back = 0.34f, Front = 0.27f, Below = 0.47f, Above = 0.46f;

        public const float Width = Back + Front, Height = Below + Above;

        public Box Body => new(Middle - new Vector2(IsTurned ? Front : Back, Below) * Size, Middle + new Vector2(IsTurned ? Back : Front, Above) * Size);

        /// <param name="edge">The position of the narrator's front edge.</param>
        public static Stand At(float edge, float feet, float size, bool isTurned) =>
            new(new(edge + (isTurned ? Front : -Front) * size, feet + Below * size), size, isTurned);
    }
}
