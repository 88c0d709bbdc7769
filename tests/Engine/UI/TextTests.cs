namespace Toybox.Engine.Tests;

public sealed class TextTests
{
    static TextLayout CreateLayout(
        string text, float width = 10000, float size = 20, Align align = Align.UpperLeft, bool? rightToLeft = null) =>
        new(new(text, hasTags: true, isBold: false, rightToLeft), size, new(width, 400), align, wraps: true);

    /// <summary>Returns the characters of a text in their visual order, from left to right.</summary>
    static string VisualOrder(string text, bool? rightToLeft = null)
    {
        var letters = CreateLayout(text, rightToLeft: rightToLeft).Letters.OrderBy(static letter => letter.Position.X);
        return string.Concat(letters.Select(letter => text[letter.Character]));
    }

    /// <summary>Returns the lines into which a text is wrapped at the given width.</summary>
    static IEnumerable<string> SplitLines(string text, float width)
    {
        var lineStarts = CreateLayout(text, width).Lines.Select(static line => line.First).ToList();
        var lineEnds = lineStarts.Skip(1).Append(text.Length);
        return lineStarts.Zip(lineEnds, (start, end) => text[start..end]);
    }

    [Fact]
    public void Line_positions_include_the_tags()
    {
        const string Text = "The <b>quick</b> brown fox\njumps <color=#ff0000>over</color> it\n\nend";
        string[] expected = ["The <b>quick</b> ", "brown fox\n", "jumps <color=#ff0000>over</color> ", "it\n", "\n", "end"];
        Assert.Equal(expected, SplitLines(Text, width: 105));
    }

    [Theory]
    [InlineData("#fc8", "#ffcc88")]
    [InlineData("#fc80", "#ffcc8800")]
    public void Short_colour_has_one_digit_per_channel(string shortColour, string fullColour)
    {
        RgbaColour? ColourOf(string name) =>
            new Markup($"<color={name}>a</color>", hasTags: true, isBold: false).Characters.Single().Colour;
        Assert.NotNull(ColourOf(fullColour));
        Assert.Equal(ColourOf(fullColour), ColourOf(shortColour));
    }

    [Theory]
    [InlineData("小朋友，我们一起读书吧！", "小朋友，|我们一起|读书吧！")]
    [InlineData("我们一起读", "我们|一起读")]
    [InlineData("あそびます", "あそ|びます")]
    [InlineData("ねこと遊ぶ。", "ねこと|遊ぶ。")]
    [InlineData("ふろ、おやすみ", "ふろ、|おやすみ")]
    [InlineData("いえ\nねこ", "いえ\n|ねこ")]
    [InlineData("unbelievable", "unbeliev|able")]
    [InlineData("a  b", "a  b")]
    [InlineData("你好 10%。", "你好 |10%。")]
    [InlineData("你好吗你%", "你好|吗你%")]
    [InlineData("아이가 놀아요", "아이가 |놀아요")]
    [InlineData("เด็ก\u200Bชอบ\u200Bเล่น\u200Bน้ำ", "เด็ก\u200Bชอบ\u200B|เล่น\u200Bน้ำ")]
    [InlineData("いえと\u200Bねこ", "いえと\u200B|ねこ")]
    [InlineData("Tu joues\u202F?", "Tu |joues\u202F?")]
    public void Lines_break_according_to_the_rules_of_the_language(string text, string expected) =>
        Assert.Equal(expected, string.Join('|', SplitLines(text, width: 83)));

    [Theory]
    [InlineData("שלום", null, "םולש")]
    [InlineData("abc שלום 12 xyz", null, "abc 12 םולש xyz")]
    [InlineData("שלום abc, 12.5!", null, "!abc, 12.5 םולש")]
    [InlineData("abc!", true, "!abc")]
    [InlineData("12 + 3", null, "12 + 3")]
    public void Mixed_text_is_ordered_for_both_directions(string text, bool? rightToLeft, string expected) =>
        Assert.Equal(expected.Replace(" ", ""), VisualOrder(text, rightToLeft).Replace(" ", ""));

    [Fact]
    public void Arabic_letters_have_different_shapes_at_the_beginning_in_the_middle_and_at_the_end() =>
        Assert.True(CreateLayout("ببب").Letters.DistinctBy(static letter => letter.Id).Count() >= 3);

    [Theory]
    [InlineData("Zażółć gęślą jaźń")]
    [InlineData("Größe, çédille, ñandú")]
    [InlineData("Příliš žluťoučký")]
    [InlineData("Știință și țară")]
    [InlineData("Iğdır İşi")]
    [InlineData("Őrült tűz")]
    [InlineData("Tiếng Việt")]
    [InlineData("Παίξε, ΰ!")]
    [InlineData("Съешь ещё")]
    [InlineData("صباح الخير")]
    [InlineData("红色小拖拉机")]
    [InlineData("아이가 놀아요")]
    [InlineData("เด็กชอบเล่นน้ำ")]
    public void Fonts_contain_the_letters_of_all_languages(string text)
    {
        Assert.DoesNotContain(CreateLayout(text).Letters, static letter => letter.Id == 0);
        Assert.All(text, static character => Assert.True(Fonts.HasCharacter(character), $"{character}"));
    }

    [Theory]
    [InlineData("ก1")]
    [InlineData("д1")]
    [InlineData("놀1")]
    [InlineData("玩1")]
    [InlineData("ب1")]
    public void Digits_have_the_same_font_in_every_script(string text)
    {
        var digit = CreateLayout(text).Letters.Single(letter => text[letter.Character] == '1');
        Assert.Same(Fonts.Main, digit.Face);
    }

    [Fact]
    public void Zero_width_spaces_are_invisible() =>
        Assert.Equal(CreateLayout("เด็กชอบ").Lines[0].Width, CreateLayout("เด็ก\u200Bชอบ").Lines[0].Width);

    [Theory]
    [InlineData("日本語", "の")]
    [InlineData("简体中文", "这")]
    public void Chinese_and_japanese_texts_have_their_own_fonts(string text, string unambiguousText)
    {
        var face = CreateLayout(unambiguousText).Letters[0].Face;
        foreach (string language in new[] { "ja", "zh-CN" })
        {
            Ui.Language = language;
            Assert.All(CreateLayout(text).Letters, letter => Assert.Same(face, letter.Face));
        }
    }

    [Theory]
    [InlineData(Align.UpperLeft, 0, 0)]
    [InlineData(Align.Centre, .5f, .5f)]
    [InlineData(Align.LowerRight, 1, 1)]
    public void Lines_are_aligned(Align align, float horizontal, float vertical)
    {
        const float Width = 500;
        const float Height = 400;
        const float LineHeight = 26;
        var text = CreateLayout("ab\nabcdef", Width, align: align);

        Assert.Equal((Width - text.Lines[0].Width) * horizontal, text.Lines[0].Left, .01f);
        Assert.Equal((Width - text.Lines[1].Width) * horizontal, text.Lines[1].Left, .01f);

        float centre = (text.Lines[0].Baseline + text.Lines[1].Baseline) / 2 + Fonts.Main.CapHeight * 10;
        Assert.Equal(-LineHeight - (Height - 2 * LineHeight) * vertical, centre, .01f);
    }

    [Fact]
    public void Label_reduces_its_font_size_until_the_text_fits()
    {
        World.Start();
        var rect = new SceneObject(name: "Root").Add<UiRoot>().Rect.AddChild("Label", new(200, 60));
        var label = rect.Add<UiLabel>(label =>
        {
            label.Text = "Unforgettable";
            label.FontSize = 80;
            label.ShrinksToFit = true;
        });
        Assert.Single(label.Lines);
        Assert.InRange(label.FittedFontSize, 24, 40);
        Assert.True(label.Lines[0].Width <= 200);

        label.Text = "Hi";
        Assert.Equal(46, label.FittedFontSize);
        Assert.True(label.PreferredWidth > 0);

        label.ShrinksToFit = false;
        Assert.Equal(80, label.FittedFontSize);
    }

    [Fact]
    public void Caret_moves_from_letter_to_letter_in_both_directions()
    {
        var text = CreateLayout("ab c\nשל");
        float[] caretX = [.. Enumerable.Range(0, 8).Select(i => text.CaretAt(i).X)];

        Assert.Equal(0, caretX[0]);
        Assert.Equal(caretX[..5].Order(), caretX[..5]);
        Assert.Equal(5, caretX[..5].Distinct().Count());
        Assert.Equal(caretX[5..].OrderDescending(), caretX[5..]);
        Assert.Equal(3, caretX[5..].Distinct().Count());
        Assert.Equal(text.Lines[1].Baseline, text.CaretAt(5).Y);
    }
}
