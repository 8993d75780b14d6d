namespace Engine.UI;

public enum Align { Left, Center, Right }

public enum VerticalAlign { Top, Middle, Bottom }

/// <summary>Shows a text. Sizes are canvas units; glyphs are made at the pixel size in which they are seen.</summary>
public partial class Label : Graphic
{
    private string? text = ""; // None while only the letters say it.
    private char[] letters = [];
    private int letterCount;
    private Font? font;
    private float fontSize = 30;
    private float lineSpacing = 1.2f;
    private float letterSpacing;
    private Align align = Align.Center;
    private VerticalAlign verticalAlign = VerticalAlign.Middle;
    private bool wraps;
    private bool isRich = true;
    private float smallest;
    private float outline;
    private Color outlineColor = Color.Black;
    private float lip;
    private int visibleCharacters = int.MaxValue;

    public string Text
    {
        get => text ??= new(letters, 0, letterCount);
        set
        {
            SetText(ref text, value ?? "");
            TextKey = null;
        }
    }

    /// <summary>Sets the text without a string, which would be left over: for numbers that come all the time.</summary>
    public void Write(ReadOnlySpan<char> value)
    {
        if (letters.Length < value.Length) letters = new char[Math.Max(16, value.Length)];
        value.CopyTo(letters);
        (letterCount, text, TextKey) = (value.Length, null, null);
        TextVersion++;
        MarkDirty();
    }

    /// <summary>What the template's text was looked up by; none once code has written another one.</summary>
    internal string? TextKey { get; set; }

    /// <summary>None for the theme's.</summary>
    public Font? Font
    {
        get => font;
        set => SetText(ref font, value);
    }

    internal Font UsedFont => font ?? World.Service<Templates>().Theme.DefaultFont;

    public float FontSize
    {
        get => fontSize;
        set => SetText(ref fontSize, value);
    }

    /// <summary>From line to line, as a share of the font size.</summary>
    public float LineSpacing
    {
        get => lineSpacing;
        set => SetText(ref lineSpacing, value);
    }

    public float LetterSpacing
    {
        get => letterSpacing;
        set => SetText(ref letterSpacing, value);
    }

    public Align Align
    {
        get => align;
        set => SetText(ref align, value);
    }

    public VerticalAlign VerticalAlign
    {
        get => verticalAlign;
        set => Set(ref verticalAlign, value);
    }

    /// <summary>Breaks lines at the rectangle's width.</summary>
    public bool Wraps
    {
        get => wraps;
        set => SetText(ref wraps, value);
    }

    /// <summary>Off for texts that players wrote: tags are then shown, not obeyed.</summary>
    public bool IsRich
    {
        get => isRich;
        set => SetText(ref isRich, value);
    }

    /// <summary>A text that does not fit is set smaller, down to this size; 0 keeps the font size.</summary>
    public float SmallestSize
    {
        get => smallest;
        set => SetText(ref smallest, value);
    }

    /// <summary>Thickness of the dark rim around the letters.</summary>
    public float Outline
    {
        get => outline;
        set => Set(ref outline, value);
    }

    public Color OutlineColor
    {
        get => outlineColor;
        set => Set(ref outlineColor, value);
    }

    /// <summary>How far the rim reaches further down, as if the letters were thick.</summary>
    public float Lip
    {
        get => lip;
        set => Set(ref lip, value);
    }

    public int VisibleCharacters
    {
        get => visibleCharacters;
        set => Set(ref visibleCharacters, value);
    }

    /// <summary>Without tags and line breaks.</summary>
    public int CharacterCount => Layout.Placed.Count;

    public float PreferredHeight => Layout.Size.Y;

    public float PreferredWidth => Layout.Size.X;

    /// <summary>Whether all of the text is inside the rectangle, at the size it is shown in, and no word goes on in the next line.</summary>
    public bool Fits => !Layout.IsCut && Layout.Size.X <= Rect.Width + 1 && Layout.Size.Y <= Math.Max(Rect.Height, ShownSize * lineSpacing) + 1;
}
