using Mobbi;
using Quillmark.Vantaro;

namespace Toybox.Framework.Tests;

public sealed class ArabicLineOrderTests
{
    readonly UiRoot root;

    public ArabicLineOrderTests()
    {
        World.Start();
        root = new SceneObject(name: "UI").Add<UiRoot>();
    }

    UiLabel AddThreeLineLabel(bool isCentred = false)
    {
        var label = root.Rect.AddChild("Text", new(110, 200)).Object.Add<UiLabel>(label =>
        {
            label.Text = "aaaa bbbb cccc";
            label.Align = Align.LowerLeft;
        });
        label.Object.Add<MultiLineArabicFixer>(fixer => fixer.centerAlignForArabic = isCentred);
        return label;
    }

    // Returns the lines in reverse order. Each line except the last one ends with the blank after which the text was wrapped.
    static string ReverseWrappedLines(params string[] lines) =>
        string.Join('\n', lines.Select((line, i) => i < lines.Length - 1 ? line + " " : line).Reverse());

    static void SetLanguage(string name, string code)
    {
        Languages.CurrentName = name;
        VantaroLanguage.RaiseLanguageChange(code);
        World.Step();
    }

    [Fact]
    public void Order_of_the_lines_is_reversed_only_for_Arabic()
    {
        UiLabel label = AddThreeLineLabel();
        UiLabel centredLabel = AddThreeLineLabel(isCentred: true);
        Assert.Equal(["aaaa ", "bbbb ", "cccc"], label.SplitLines());

        World.Step();
        Assert.Equal("aaaa bbbb cccc", label.Text);
        Assert.Equal(Align.LowerLeft, label.Align);

        string reversedText = ReverseWrappedLines("aaaa", "bbbb", "cccc");
        SetLanguage("Arabic", "ar");
        Assert.Equal(reversedText, label.Text);
        Assert.Equal(Align.LowerRight, label.Align);
        Assert.Equal(Align.Lower, centredLabel.Align);

        label.Object.IsActive = false;
        label.Object.IsActive = true;
        World.Step();
        Assert.Equal(reversedText, label.Text);
    }

    [Fact]
    public void Text_that_changes_while_the_language_is_Arabic_is_reversed_once()
    {
        // Only text without standard Arabic letters is stored from the last line to the first.
        const string TextInReadingOrder = "مرحبا بكم في المزرعة";
        const string TextFromLastLineToFirst = "dddd\neeee";

        UiLabel label = AddThreeLineLabel();
        UiLabel centredLabel = AddThreeLineLabel(isCentred: true);
        SetLanguage("Arabic", "ar");

        label.Text = TextFromLastLineToFirst;
        centredLabel.Text = TextInReadingOrder;
        SetLanguage("Arabic", "ar");
        Assert.Equal("eeee\ndddd", label.Text);
        Assert.Equal(TextInReadingOrder, centredLabel.Text);

        SetLanguage("English", "en");
        Assert.Equal("eeee\ndddd", label.Text);
        Assert.Equal(Align.LowerLeft, label.Align);
    }
}
