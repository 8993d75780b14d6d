/*
 * Checks how labels wrap, colour, shrink and draw their text, mostly by reading the finished
 * layout and the shown font size. A character placed at X = 0 begins a line, so the tests that
 * look for line starts align their text to the left first. LinesOf turns such a layout into a
 * string with bars, which can be compared with the expected lines. Tests that examine meshes or
 * glyph pixels give the renderer a painter without graphics and step the world before they read a
 * label's last picture.
 */
using System.Numerics;
using System.Text;
using Engine.UI;

namespace Engine.Tests.Canvas;

public class TextTests : CanvasFixture
{
    [Theory]
    [InlineData("one two three four", 2)]
    [InlineData("对附近最多三名敌人造成伤害，并使其减速。", 4)]
    [InlineData("สร้างความเสียหายแก่ศัตรูที่อยู่ใกล้เคียง", 4)]
    [InlineData("Unbreakablewordthatislongerthanaline", 4)]
    public void Text_in_every_writing_system_wraps_within_its_width(string text, int atLeast)
    {
        var label = AddLabel(text, 160);
        (label.Wraps, label.Align) = (true, Align.Left);
        Assert.InRange(label.Layout.LineCount, atLeast, 12);
        // Allows half a unit for rounding.
        Assert.True(label.PreferredWidth <= 160.5f);
        // Pairs each character with the next one. A line starts where X returns to 0 from a
        // greater value, which finds all lines but the first, hence the "- 1" below. Several
        // characters at X = 0 in a row are not counted twice.
        var lineStarts = label.Layout.Placed.Zip(label.Layout.Placed.Skip(1)).Where(pair => pair.Second.At.X == 0 && pair.First.At.X > 0);
        Assert.Equal(label.Layout.LineCount - 1, lineStarts.Count());
        // No line may begin with a space, a Chinese comma or a Thai vowel sign that belongs to the
        // letter before it.
        Assert.False(LineBreaks.Between('a', ' ') || LineBreaks.Between('伤', '，') || LineBreaks.Between('ก', 0x0E35));
        Assert.False(LineBreaks.Between('(', 'ก') || LineBreaks.Between('ก', ')'));
        // U+00A0 is the no-break space, so a break is forbidden on both sides of it.
        Assert.False(LineBreaks.Between('5', '\u00A0') || LineBreaks.Between('\u00A0', 'ว') || LineBreaks.Between('\u00A0', '秒'));
    }

    /// <summary>A word that is wider than its line makes shrinkable text smaller instead of being split.</summary>
    [Theory]
    [InlineData("Unbreakable word", 140, "Unbreakable ", 1)]
    [InlineData("รวม\u200Bอัตโนมัติ", 110, "รวม\u200B", 1)]
    [InlineData("เปลี่ยนฮีโร่", 105, "เปลี่ยน", 1)]
    public void Lines_of_text_break_only_between_words(string text, float width, string firstLine, int breaks)
    {
        var label = AddLabel(text, width);
        (label.Wraps, label.Align, label.SmallestSize) = (true, Align.Left, 12);
        // Leaves enough height for a second line, so the width is what forces the text to shrink.
        label.Rect.Size = new(width, 90);
        Assert.Equal(breaks + 1, label.Layout.LineCount);
        // The search starts at 1 because the first character is at X = 0 too. The index found is
        // the length of the first line, including its trailing space or zero-width space: 12 for
        // "Unbreakable ".
        Assert.Equal(firstLine.Length, label.Layout.Placed.FindIndex(1, static sign => sign.At.X == 0));
    }

    /// <summary>Chinese and Thai have no spaces between words, so their fonts list the words.</summary>
    [Theory]
    [InlineData("GameBase", 450, "All heroes can rest in |the camp now.")]
    [InlineData("GameBase", 400, "All heroes can rest in the |camp now. The shop is |open again.")]
    [InlineData("GameBase", 280, "All heroes can |rest now.\n|All heroes can |rest now.")]
    [InlineData("GameBase", 340, "Incomprehensibilities |of it")]
    [InlineData("GameBase", 370, "An incomprehensibility |of it")]
    [InlineData("GameBase", 350, "그리고 누구보다 |정확하게 쏴요.")]
    [InlineData("NotoSansSC", 250, "请先删除一位|好友。")]
    [InlineData("NotoSansSC", 250, "请先删除一位|好友的名字和|头像，然后再试。")]
    [InlineData("NotoSansTC", 300, "每天都能贏得骰子和|磨刀石，還有金幣。")]
    [InlineData("NotoSansThai", 290, "ลองใหม่พรุ่งนี้นะ |ฮีโร่รออยู่")]
    [InlineData("NotoSansThai", 290, "ประตูกระดาษ ผลัก|แรง ๆ ทีเดียวก็ล้ม")]
    public void Lines_end_between_words_and_the_last_line_is_never_very_short(string font, float width, string lines)
    {
        // The expected lines also serve as the input: without the bars they are the plain text. A
        // line break in the text stays, and the bar comes after it.
        var label = AddLabel(lines.Replace("|", ""), width);
        (label.Wraps, label.Align, label.Font) = (true, Align.Left, LoadFont(font));
        Assert.Equal(lines, LinesOf(label));
    }

    [Fact]
    public void Words_stay_on_their_line_while_the_player_types_the_next_word()
    {
        var label = AddLabel("", 450);
        label.Align = Align.Left;
        var field = label.Object.AddComponent<TextField>(field => (field.Label, field.Wraps) = (label, true));
        field.Text = "All heroes can rest in the camp now.";
        // Ordinary labels of this width move "the camp" to the second line to keep "now." company.
        // In a text field, words must not jump while the player is typing, so "now." stands alone.
        Assert.Equal("All heroes can rest in the camp |now.", LinesOf(label));
    }

    [Theory]
    [InlineData("abc", 3)]
    [InlineData("abcde", 3)]
    [InlineData("abcdef", 6)]
    [InlineData("bcd", 0)]
    public void The_longest_listed_word_counts_in_any_order_of_the_list(string text, int length)
    {
        var signs = text.Select(static letter => new Sign(letter, null)).ToList();
        string[] words = ["ab", "abcdef", "abc", "cd"];
        // In "abcde", the word "abcdef" begins to match but is not completed, so the result falls
        // back to "abc" with 3. In "bcd", the word "cd" is listed but doesn't start at position 0,
        // so the result is 0.
        Assert.Equal(length, new WordList(words).LengthAt(signs, 0));
        Assert.Equal(length, new WordList(words.Reverse()).LengthAt(signs, 0));
    }

    [Fact]
    public void Colour_tags_are_applied_and_unknown_tags_are_shown_as_text()
    {
        var label = AddLabel("a<#FF0000>b<#00FF0080>c</color>d</color>e<$no_such_keyword_1>\n<#0000FF>x", 1000);
        var colors = label.Layout.Placed.Take(5).Select(sign => sign.Color?.ToString());
        // The first closing tag returns to the enclosing red for "d", and the second to no colour
        // for "e". A colour without an alpha part is opaque.
        Assert.Equal([null, "#FF0000FF", "#00FF0080", "#FF0000FF", null], colors);
        // Neither the tags nor the line break count as characters, but the unknown tag counts in
        // full.
        Assert.Equal("abcde<$no_such_keyword_1>x".Length, label.CharacterCount);
        Assert.Equal(2, label.Layout.LineCount);

        // Markup.Literal makes the tags in the inserted name visible text, so a name can't colour
        // the rest of the label.
        label.Text = "Hi " + Markup.Literal("<#FF0000>me</color>");
        Assert.Equal("Hi <#FF0000>me</color>".Length, label.CharacterCount);
        label.Text = "<#FF0000>me";
        label.IsRich = false;
        Assert.Equal("<#FF0000>me".Length, label.CharacterCount);
    }

    [Fact]
    public void Label_text_set_from_a_character_buffer_can_be_read_as_a_string()
    {
        var label = AddLabel("", 200);
        // Shorter numbers follow a longer one, so characters left over from "1200" would be
        // noticed.
        foreach (var number in (string[])["1200", "7", "35"])
        {
            label.Write(number);
            Assert.Equal((number.Length, number), (label.CharacterCount, label.Text));
        }
    }

    [Fact]
    public void Text_that_is_too_long_for_its_label_shrinks_to_fit()
    {
        var label = AddLabel("A rather long name for a button", 200);
        Assert.False(label.Fits);
        label.SmallestSize = 8;
        Assert.True(label.Fits);
        Assert.InRange(label.ShownSize, 8, 16);
        label.Text = "Short";
        // The size is worked out anew from the full font size, so a label that once had to shrink
        // grows back.
        Assert.Equal(30, label.ShownSize);
    }

    /// <summary>On a screen of half the size, a font size of 20 units is only 10 pixels.</summary>
    [Theory]
    [InlineData("Short", 24, 24)]
    [InlineData("Somewhat longer text", 20, 23.9f)]
    [InlineData("Long enough to need smaller letters anyway", 8, 19)]
    public void Small_text_is_enlarged_on_small_screens_if_there_is_room(string text, float least, float most)
    {
        var label = AddLabel(text, 210);
        (label.FontSize, label.SmallestSize) = (20, 8);
        var usual = label.ShownSize;
        World.Service<Screen>().Resize(960, 540);
        Step();
        // Enlarging must never make text smaller than it was on the large screen, so the usual
        // size is a lower limit too. The short text reaches exactly 24, while the longest one has
        // no room for that.
        Assert.InRange(label.ShownSize, Math.Max(usual, least), most);
        Assert.True(label.Fits);
        World.Service<Screen>().Resize(1920, 1080);
        Step();
        // The enlargement must leave no trace when the screen returns to its first size.
        Assert.Equal(usual, label.ShownSize);
    }

    [Fact]
    public void A_label_that_adapts_to_its_text_is_resized_only_when_the_text_changes()
    {
        var label = AddLabel("Short", 10);
        label.Wraps = true;
        label.Object.AddComponent<TextFit>(fit => fit.MostWidth = 200);
        Step();
        var (width, version) = (label.Rect.Width, label.Rect.Version);
        Assert.InRange(width, 50, 120);
        Step(3);
        // The version changes with the rectangle, so an equal version after three frames shows
        // that the label was not resized again.
        Assert.Equal(version, label.Rect.Version);
        label.Text = "A much longer text that needs more than a line";
        Step();
        Assert.InRange(label.Rect.Width, 150, 201);
        // The label was created with a height of 40, so it must have grown to hold more than one
        // line.
        Assert.True(label.Rect.Height > 60);
    }

    /// <summary>For example, a card that turns over is squeezed, together with the text on it.</summary>
    [Theory]
    [InlineData(0.5f, 1)]
    [InlineData(1, 0.5f)]
    public void The_text_of_a_label_is_scaled_together_with_the_label(float width, float height)
    {
        World.Service<Renderer>().Painter = new(new NoGraphics());
        var label = AddLabel("Wide", 200);
        Step(2);
        var whole = SizeOf(label);
        label.Object.LocalScale = new(width, height, 1);
        // The mesh is rebuilt while stepping, so it is read only after the new scale has taken
        // effect.
        Step(2);
        // A float as the third argument is a tolerance, here 3 units, and not a number of decimal
        // places.
        Assert.Equal(whole.X * width, SizeOf(label).X, 3f);
        Assert.Equal(whole.Y * height, SizeOf(label).Y, 3f);

        static Vector2 SizeOf(Label label) => RunOf(label).Max - RunOf(label).Min;
        static MeshRun RunOf(IPictured label) => label.LastPicture.Mesh.Runs[0];
    }

    /// <summary>If each size had its own texture, dragging the window's border would create more and more textures.</summary>
    [Fact]
    public void Resizing_the_window_reuses_the_same_glyph_texture()
    {
        World.Service<Renderer>().Painter = new(new NoGraphics());
        IPictured label = AddLabel("Wide", 200);
        var texture = Resize(1000);
        // A copy is needed, because the same texture object is expected later and would otherwise
        // be compared with itself.
        var atFirst = texture.Pixels.ToArray();
        for (var width = 1100; width < 2000; width += 100) Assert.Same(texture, Resize(width));
        Assert.Same(texture, Resize(1000));
        Assert.True(texture.Pixels.AsSpan().SequenceEqual(atFirst));

        Texture Resize(int width)
        {
            World.Service<Screen>().Resize(width, width / 2);
            Step();
            return label.LastPicture.Mesh.Runs[0].Texture;
        }
    }

    [Fact]
    public void Glyphs_stay_visible_when_a_frame_needs_more_glyphs_than_the_textures_can_hold()
    {
        World.Service<Renderer>().Painter = new(new NoGraphics());
        IPictured label = AddLabel("Wide", 200);
        Step(2);
        // Sums up the pixels that the label's quads show. The sum stays the same if a glyph moves
        // to another place or texture, but changes if its pixels are overwritten.
        var ink = InkOf(label);
        // Adds 94 characters, from "!" to "~", in each of three very large sizes, so that 282 big
        // glyphs compete for room with the small label.
        foreach (var size in new[] { 360, 380, 400 }) AddLabel(string.Concat(Enumerable.Range('!', 94).Select(static letter => (char)letter)), 200).FontSize = size;
        for (var frame = 0; frame < 3; frame++)
        {
            Step();
            Assert.Equal(ink, InkOf(label));
        }

        // Each quad has four vertices. The first and the third are opposite corners, so their
        // texture coordinates span the glyph's area.
        static int InkOf(IPictured label)
        {
            var (mesh, ink) = (label.LastPicture.Mesh, 0);
            for (var run = 0; run < mesh.Runs.Count; run++)
                foreach (var quad in mesh.VerticesOf(run).ToArray().Chunk(4)) ink += InkIn(mesh.Runs[run].Texture, quad[0].Texture, quad[2].Texture);
            return ink;
        }

        // Texture coordinates run from 0 to 1 and are multiplied by the page size to get pixels.
        // Each pixel has four values, of which the first is added.
        static int InkIn(Texture page, Vector2 from, Vector2 to)
        {
            var ink = 0;
            for (var y = (int)(from.Y * page.Height); y < (int)(to.Y * page.Height); y++)
                for (var x = (int)(from.X * page.Width); x < (int)(to.X * page.Width); x++) ink += page.Pixels[(y * page.Width + x) * 4];
            return ink;
        }
    }

    private Font LoadFont(string name)
    {
        var content = World.Service<ContentSystem>();
        // The slash and the hyphen enclose the whole name, so a font whose name merely contains it
        // doesn't match. Single throws if no key or more than one matches.
        return content.Load<Font>(content.Index.Keys.Single(key => key.Contains($"/{name}-") && key.EndsWith(ContentKeys.Font, StringComparison.Ordinal)))!;
    }

    /// <summary>Returns the text with a "|" between two lines.</summary>
    private static string LinesOf(Label label)
    {
        // Counts the characters passed so far that have a place in the layout. Line breaks have
        // none, so they are skipped to keep the count in step with Placed. The label must be
        // aligned to the left and its text free of tags, or the indexes would not match.
        var (lines, placed) = (new StringBuilder(), 0);
        foreach (var letter in label.Text)
        {
            if (letter != '\n' && placed > 0 && label.Layout.Placed[placed].At.X == 0) lines.Append('|');
            if (letter != '\n') placed++;
            lines.Append(letter);
        }

        return lines.ToString();
    }

    private Label AddLabel(string text, float width) => Add<Label>("label", 500, 500, width, 40, setUp: label => label.Text = text);
}
