namespace Toybox.Engine.Tests;

public sealed class TextTests
{
    static TextLayout LayOut(string text, float width = 10000, float size = 20, Align align = Align.UpperLeft, bool? rightToLeft = null) =>
        new(new(text, hasTags: true, isBold: false, rightToLeft), size, new(width, 400), align, wraps: true);

    /// <summary>The characters from left to right, as the eye meets them.</summary>
    static string VisualOrder(string text, bool? rightToLeft = null) =>
        string.Concat(LayOut(text, rightToLeft: rightToLeft).Letters.OrderBy(letter => letter.Position.X)
            .Select(letter => text[letter.Character]));

    [Fact]
    public void Each_line_knows_its_first_character_in_the_text_with_tags()
    {
        const string text = "The <b>quick</b> brown fox\njumps <color=#ff0000>over</color> it\n\nend";
        var lines = LayOut(text, width: 105).Lines;
        var parts = lines.Select((line, i) => text[line.First..(i + 1 < lines.Count ? lines[i + 1].First : text.Length)]);
        Assert.Equal(["The <b>quick</b> ", "brown fox\n", "jumps <color=#ff0000>over</color> ", "it\n", "\n", "end"], parts);
    }

    [Theory]
    [InlineData("#fc8", "#ffcc88")]
    [InlineData("#fc80", "#ffcc8800")]
    public void Short_colours_mean_each_digit_twice(string brief, string whole)
    {
        RgbaColour? ColourOf(string name) => new Markup($"<color={name}>a</color>", hasTags: true, isBold: false).Colours.Single();
        Assert.NotNull(ColourOf(whole));
        Assert.Equal(ColourOf(whole), ColourOf(brief));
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
    public void Lines_break_where_a_reader_expects_it(string text, string expected)
    {
        var lines = LayOut(text, width: 83).Lines;
        Assert.Equal(expected,
            string.Join('|', lines.Select((line, i) => text[line.First..(i + 1 < lines.Count ? lines[i + 1].First : text.Length)])));
    }

    [Theory]
    [InlineData("שלום", null, "םולש")]
    [InlineData("abc שלום 12 xyz", null, "abc 12 םולש xyz")]
    [InlineData("שלום abc, 12.5!", null, "!abc, 12.5 םולש")]
    [InlineData("abc!", true, "!abc")]
    [InlineData("12 + 3", null, "12 + 3")]
    public void Mixed_text_runs_in_both_directions(string text, bool? rightToLeft, string expected) =>
        Assert.Equal(expected.Replace(" ", ""), VisualOrder(text, rightToLeft).Replace(" ", ""));

    [Fact]
    public void Arabic_letters_join_and_every_script_has_its_letters()
    {
        // At the beginning, in the middle and at the end a letter has its own shape.
        Assert.True(LayOut("ببب").Letters.DistinctBy(letter => letter.Id).Count() >= 3);
        foreach (string text in new[]
            {
                "Zażółć gęślą jaźń", "Größe, çédille, ñandú", "Příliš žluťoučký", "Știință și țară", "Iğdır İşi", "Őrült tűz", "Tiếng Việt",
                "Παίξε, ΰ!", "Съешь ещё", "صباح الخير", "红色小拖拉机", "아이가 놀아요", "เด็กชอบเล่นน้ำ",
            })
        {
            Assert.DoesNotContain(LayOut(text).Letters, letter => letter.Id == 0);
            Assert.All(text, character => Assert.True(Fonts.HasCharacter(character), $"{character}"));
        }
    }

    [Fact]
    public void Numbers_look_the_same_beside_every_script_and_a_place_to_break_is_not_seen()
    {
        foreach (string text in new[] { "ก1", "д1", "놀1", "玩1", "ب1" })
            Assert.Same(Fonts.Main, LayOut(text).Letters.Single(letter => text[letter.Character] == '1').Face);
        Assert.Equal(LayOut("เด็กชอบ").Lines[0].Width, LayOut("เด็ก\u200Bชอบ").Lines[0].Width);
    }

    [Theory]
    [InlineData("日本語", "の")]
    [InlineData("简体中文", "这")]
    public void Shared_signs_look_as_in_the_language_of_their_text(string text, string own)
    {
        var face = LayOut(own).Letters[0].Face;
        foreach (string language in new[] { "ja", "zh-CN" })
        {
            Ui.Language = language;
            Assert.All(LayOut(text).Letters, letter => Assert.Same(face, letter.Face));
        }
    }

    [Theory]
    [InlineData(Align.UpperLeft, 0, 0)]
    [InlineData(Align.Centre, .5f, .5f)]
    [InlineData(Align.LowerRight, 1, 1)]
    public void Lines_stand_where_their_alignment_says(Align align, float across, float down)
    {
        var text = LayOut("ab\nabcdef", width: 500, align: align);
        Assert.Equal((500 - text.Lines[0].Width) * across, text.Lines[0].Left, .01f);
        Assert.Equal((500 - text.Lines[1].Width) * across, text.Lines[1].Left, .01f);
        float middle = (text.Lines[0].Baseline + text.Lines[1].Baseline) / 2 + Fonts.Main.CapHeight * 10;
        Assert.Equal(-26 - (400 - 52) * down, middle, .01f);
    }

    [Fact]
    public void A_text_shrinks_until_it_fits()
    {
        World.Start();
        var rect = new SceneObject("Root").Add<UiRoot>().Rect.AddChild("Label", new(200, 60));
        var label = rect.Add<UiLabel>(label => (label.Text, label.FontSize, label.ShrinksToFit) = ("Unforgettable", 80, true));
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
    public void The_caret_stands_between_letters()
    {
        var text = LayOut("ab c\nשל");
        float[] places = [.. Enumerable.Range(0, 8).Select(i => text.CaretAt(i).X)];
        Assert.Equal(0, places[0]);
        Assert.True(places[0] < places[1] && places[1] < places[2] && places[2] < places[3] && places[3] < places[4]);
        Assert.True(places[5] > places[6] && places[6] > places[7]);
        Assert.Equal(text.Lines[1].Baseline, text.CaretAt(5).Y);
    }
}
