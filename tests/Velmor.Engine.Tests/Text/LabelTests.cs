/*
 * Checks how Label turns text into glyphs: tags, line breaks, fitting, shortening, and effects
 * written straight into the glyphs. Make puts a label on the TestApp's canvas, and tests read its
 * Glyphs, PreferredWidth or Size, often without running a frame. Expected widths are measured with
 * WidthOf on simpler texts rather than written as numbers, so they do not depend on the font.
 */
namespace Velmor.Engine.Tests;

public sealed class LabelTests : IDisposable
{
    readonly TestApp app = new();
    public void Dispose() => app.Dispose();

    Label Make(string text, float width = 400, float height = 100)
    {
        var label = new SceneObject("Label", app.Canvas).Place(new(0.5f), new(width, height)).Add<Label>();
        label.Text = text;
        return label;
    }

    /// <summary>
    /// The range skips the first character of the hex text and takes the six colour digits, leaving
    /// out the alpha.
    /// </summary>
    string Seen(Label label) => string.Join(" ", label.Glyphs.ToArray().Select(glyph => glyph.ColorA.ToHex()[1..7]));

    float WidthOf(string text) => Make(text).PreferredWidth;

    /// <summary>
    /// Spaces make no glyph, so "1 &lt; 2 &gt; 0" counts 5. An unknown tag is shown letter by
    /// letter, 16 for the blink case, and so is a color tag without a value. A size that cannot be
    /// read still counts as a tag and is hidden.
    /// </summary>
    [Theory]
    [InlineData("a<b>b</b>c", 3)]
    [InlineData("<color=\"red\">ab", 2)]
    [InlineData("<size=70%><color=#FF0000>ab</color></size>c", 3)]
    [InlineData("1 < 2 > 0", 5)]
    [InlineData("<blink>x</blink>", 16)]
    [InlineData("<size=big>ab</size>", 2)]
    [InlineData("<color>", 7)]
    public void Tags_are_read_and_others_are_shown(string text, int letters) => Assert.Equal(letters, Make(text).Glyphs.Length);

    [Fact]
    public void Tags_change_colour_size_and_face()
    {
        // Colours nest: each closing tag brings back the colour that was in force before its
        // opening tag.
        Assert.Equal("FFFFFF FF0000 00FF00 FF0000 FFFFFF", Seen(Make("a<color=#FF0000>b<color=#00FF00>c</color>d</color>e")));
        // The default size is 12, so a letter at 24 is twice as wide: one and two widths make
        // three, which is 1.5 times "mm".
        Assert.Equal(WidthOf("mm") * 1.5f, WidthOf("m<size=24>m</size>"), 0.01f);
        Assert.Equal(WidthOf("m") * 0.7f, WidthOf("<size=70%>m"), 0.01f);
        // The extra space follows each letter, the last one too: 2 times 3 is 6.
        Assert.Equal(WidthOf("mm") + 6, WidthOf("<cspace=3>mm"), 0.01f);
        Assert.True(WidthOf("<b>iii</b>") > WidthOf("iii"));
        Assert.Equal(WidthOf("mm"), WidthOf("<font=\"NoSuchFont\">mm</font>"));
        Label raised = Make("x<voffset=0.5em>x");
        // Half an em at size 12 is 6.
        Assert.Equal(6, raised.Glyphs[1].Baseline - raised.Glyphs[0].Baseline, 0.01f);
    }

    [Fact]
    public void Text_from_people_is_shown_as_written()
    {
        Assert.Equal(3, Make(RichText.Plain("<b>")).Glyphs.Length);
        Assert.Equal("no tag", RichText.Plain("no tag"));
        Label raw = Make("<b>");
        raw.Rich = false;
        Assert.Equal(3, raw.Glyphs.Length);
    }

    [Fact]
    public void Upper_case_changes_letters_but_no_tags()
    {
        Label label = Make("a<color=\"red\">b</color>");
        label.UpperCase = true;
        Assert.Equal(2, label.Glyphs.Length);
        Assert.Equal(WidthOf("AB"), label.PreferredWidth, 0.01f);
    }

    [Fact]
    public void Lines_break_at_words_and_at_the_same_place_in_every_window()
    {
        Label label = Make("one two three four five six seven eight nine ten", width: 60);
        float height = label.PreferredHeight;
        Assert.True(height > 3 * Make("one").PreferredHeight);
        // Widths are measured in units of the canvas, not in pixels, so a larger window must not
        // move the line breaks.
        Display.Size = new(3000, 1900);
        app.Frame();
        Assert.Equal(height, label.PreferredHeight);
        label.Wrap = false;
        Assert.Equal(Make("one").PreferredHeight, label.PreferredHeight);
    }

    /// <summary>
    /// The width has room for the first words only. Glyphs are counted without spaces, so in "sto w
    /// las" number 3 is the w and 4 the l: equal baselines mean that the w went down with the next
    /// word. In the last case the w begins the line, so no earlier break is possible and it stays
    /// alone.
    /// </summary>
    [Theory]
    [InlineData("sto w las", "sto w", 3, true)]
    [InlineData("sto W las", "sto W", 3, true)]
    [InlineData("sto we las", "sto we", 4, false)]
    [InlineData("w las", "w", 0, false)]
    public void Words_of_one_letter_stay_with_the_next(string text, string fitsInLine, int letter, bool stays)
    {
        ReadOnlySpan<LabelGlyph> seen = Make(text, width: WidthOf(fitsInLine) + 1).Glyphs;
        Assert.Equal(stays, seen[letter].Baseline == seen[letter + 1].Baseline);
    }

    /// <summary>
    /// The width ends just before a sign that may not begin a line, so the letter before it has to
    /// move down with it. With no spaces, the length of the fitting part is also the index of that
    /// sign.
    /// </summary>
    [Theory]
    [InlineData("デゼヴェズ", "デゼヴ")]
    [InlineData("トゥーア・ヴェル", "トゥーア")]
    [InlineData("伊尔韦恩·图尔", "伊尔韦恩")]
    public void No_line_begins_with_a_sign_that_belongs_to_the_letter_before(string text, string fitsInLine)
    {
        ReadOnlySpan<LabelGlyph> seen = Make(text, width: WidthOf(fitsInLine) + 1).Glyphs;
        Assert.Equal(seen[fitsInLine.Length - 1].Baseline, seen[fitsInLine.Length].Baseline);
    }

    [Fact]
    public void A_text_grows_and_shrinks_to_fit()
    {
        Label label = Make("some words in a box", width: 80, height: 20);
        label.AutoSize = (4, 30);
        float size = label.Size;
        // Strictly between the bounds of 4 and 30, so the size was really searched for and not
        // just clamped.
        Assert.InRange(size, 4.1f, 29.9f);
        Assert.True(size < 12);
        label.Text = "ok";
        Assert.True(label.Size > size);
        // A larger box alone must set off a new fit, which now reaches the upper bound.
        label.Rect.SizeDelta = new(400, 100);
        Assert.Equal(30, label.Size);
    }

    [Theory]
    [InlineData("Wolfgang Amadeus", "Wolfgang A…")]
    [InlineData("Wolfgang 🦊🦊🦊", "Wolfgang 🦊…")]
    [InlineData("Wolfgang", "Wolfgang")]
    public void A_name_without_room_ends_in_dots(string name, string seen)
    {
        // There is room for the shortened form and one unit more. Each fox is a surrogate pair, so
        // the cut must fall between whole characters. Only the glyphs are shortened; Text keeps
        // the full name.
        Label label = Make(name, width: WidthOf(seen) + 1, height: 20);
        (label.Wrap, label.Rich, label.Shortens) = (false, false, true);
        Assert.Equal(Make(seen).Glyphs.Length, label.Glyphs.Length);
        Assert.Equal(name, label.Text);
    }

    [Fact]
    public void A_term_follows_the_language_until_code_sets_a_text()
    {
        Label label = Make("");
        label.Term = "Common/Yes";
        Assert.Equal("Yes", label.Text);
        int dirty = 0;
        label.LayoutDirty += () => dirty++;
        // Setting Text cuts the label loose from its term. It accounts for the one layout change
        // counted; the new language must add none.
        label.Text = "5";
        Texts.Language = "de";
        app.Frame();
        Assert.Equal("5", label.Text);
        Assert.Equal(1, dirty);
    }

    [Fact]
    public void Letters_moved_by_effects_stay_sharp_and_in_place_in_a_larger_window()
    {
        Label label = Make("H");
        label.Size = 24;
        app.Frame();
        // The ref loop writes into the label's own glyphs; a loop over copies would change
        // nothing.
        foreach (ref LabelGlyph glyph in label.Glyphs) glyph.ColorA = Color.Red;
        app.Frame();
        Quad before = label.Object.GetInParents<Canvas>()!.Picture.Quads[0];
        Display.Apply(2560, 1440, false);
        app.Frames(2);
        Quad after = label.Object.GetInParents<Canvas>()!.Picture.Quads[0];

        // The picture of the letter is made anew at twice the size instead of being stretched,
        // while the colour set by the effect is carried over.
        Assert.Equal(((Glyph)before.Source!).Size * 2, ((Glyph)after.Source!).Size);
        Assert.Equal(Color.Red, after.ColorA);
        Assert.InRange((after.A - before.A * 2).Length(), 0, 2.9f);   // the empty edge of a picture is a pixel wide
        Assert.InRange((after.C - before.C * 2).Length(), 0, 2.9f);
    }

    [Fact]
    public void Effects_stay_until_the_text_changes()
    {
        Label label = Make("ab");
        foreach (ref LabelGlyph glyph in label.Glyphs) glyph.ColorA = Color.Red;
        app.Frames(2);
        Assert.Equal("FF0000 FF0000", Seen(label));
        label.Text = "cd";
        // A new text builds new glyphs, so colours written into the old ones are gone.
        Assert.Equal("FFFFFF FFFFFF", Seen(label));
    }
}
