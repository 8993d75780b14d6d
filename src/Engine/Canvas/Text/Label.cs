namespace Engine.UI;

public enum Align { Left, Center, Right }

public enum VerticalAlign { Top, Middle, Bottom }

/// <summary>A widget that shows text. Sizes are in canvas units.</summary>
public partial class Label : Graphic
{
    private string? text = ""; // Null if only the letters array contains the text.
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

    /// <summary>Sets the text without creating a string. Meant for numbers that change frequently.</summary>
    public void Write(ReadOnlySpan<char> value)
    {
        if (letters.Length < value.Length) letters = new char[Math.Max(16, value.Length)];
        value.CopyTo(letters);
        (letterCount, text, TextKey) = (value.Length, null, null);
        TextVersion++;
        MarkDirty();
    }

    /// <summary>The key with which the template has set the current text, or null.</summary>
    internal string? TextKey { get; set; }

    /// <summary>The font, or null for the theme's default font.</summary>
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

    /// <summary>The distance between two lines, as a fraction of the font size.</summary>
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

    /// <summary>Whether lines are broken when they reach the width of the rectangle.</summary>
    public bool Wraps
    {
        get => wraps;
        set => SetText(ref wraps, value);
    }

    /// <summary>Whether tags set colours and insert pictures. If so, escape text from players with <see cref="Markup.Literal"/>.</summary>
    public bool IsRich
    {
        get => isRich;
        set => SetText(ref isRich, value);
    }

    /// <summary>Whether the player is editing the text. If so, no word moves to the next line while there is room for it.</summary>
    internal bool IsEdited { get; set; }

    /// <summary>The minimum font size when text is shrunk to make it fit, or 0 to never shrink it.</summary>
    public float SmallestSize
    {
        get => smallest;
        set => SetText(ref smallest, value);
    }

    /// <summary>The thickness of the outline around the letters.</summary>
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

    /// <summary>How much further the outline extends below the letters than above them. This makes the letters look thick.</summary>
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

    /// <summary>The number of characters, without tags and line breaks.</summary>
    public int CharacterCount => Layout.Placed.Count;

    public float PreferredHeight => Layout.Size.Y;

    public float PreferredWidth => Layout.Size.X;

    /// <summary>Whether the whole text fits into the rectangle at its current size without breaking a word.</summary>
    public bool Fits => !Layout.IsCut && Layout.Size.X <= Rect.Width + 1 && Layout.Size.Y <= Math.Max(Rect.Height, ShownSize * lineSpacing) + 1;
}
