using Mobbi;
using Quillmark.Vantaro;

namespace Toybox.Framework.Tests;

public sealed class ArabicLineOrderTests
{
    const string Text = "aaaa bbbb cccc";

    // The text is wrapped after the blanks, which stay at the ends of their lines.
    const string ReversedText = "cccc\nbbbb \naaaa ";

    readonly UiRoot root;
    readonly UiLabel label;

    public ArabicLineOrderTests()
    {
        World.Start();
        // Resets the language, which another test may have stored.
        Languages.CurrentName = "English";
        root = new SceneObject(name: "UI").Add<UiRoot>();
        label = AddThreeLineLabel();
        World.Step();
    }

    [Fact]
    public void English_lines_keep_their_order_and_alignment()
    {
        Assert.Equal(["aaaa ", "bbbb ", "cccc"], label.SplitLines());
        Assert.Equal(Text, label.Text);
        Assert.Equal(Align.LowerLeft, label.Align);
    }

    [Fact]
    public void Lines_are_reversed_and_aligned_to_the_right_in_Arabic()
    {
        SetArabic();
        Assert.Equal(ReversedText, label.Text);
        Assert.Equal(Align.LowerRight, label.Align);
    }

    [Fact]
    public void Lines_can_be_centred_in_Arabic()
    {
        UiLabel centredLabel = AddThreeLineLabel(isCentred: true);
        SetArabic();
        Assert.Equal(Align.Lower, centredLabel.Align);
    }

    [Fact]
    public void Reversed_lines_are_not_reversed_again_when_the_label_is_reactivated()
    {
        SetArabic();
        label.Object.IsActive = false;
        label.Object.IsActive = true;
        World.Step();
        Assert.Equal(ReversedText, label.Text);
    }

    [Fact]
    public void New_text_is_reversed_while_the_language_is_Arabic()
    {
        SetArabic();
        label.Text = "dddd\neeee";
        SetArabic();
        Assert.Equal("eeee\ndddd", label.Text);
    }

    [Fact]
    public void Text_in_reading_order_is_not_reversed()
    {
        // Text with standard Arabic letters is stored in reading order.
        const string TextInReadingOrder = "مرحبا بكم في المزرعة";
        SetArabic();
        label.Text = TextInReadingOrder;
        SetArabic();
        Assert.Equal(TextInReadingOrder, label.Text);
    }

    [Fact]
    public void Original_alignment_returns_with_another_language_but_the_text_stays()
    {
        SetArabic();
        SetLanguage("English", "en");
        Assert.Equal(ReversedText, label.Text);
        Assert.Equal(Align.LowerLeft, label.Align);
    }

    UiLabel AddThreeLineLabel(bool isCentred = false)
    {
        var label = root.Rect.AddChild("Text", new(110, 200)).Object.Add<UiLabel>(label =>
        {
            label.Text = Text;
            label.Align = Align.LowerLeft;
        });
        label.Object.Add<MultiLineArabicFixer>(fixer => fixer.centerAlignForArabic = isCentred);
        return label;
    }

    static void SetLanguage(string name, string code)
    {
        Languages.CurrentName = name;
        VantaroLanguage.RaiseLanguageChange(code);
        World.Step();
    }

    static void SetArabic() => SetLanguage("Arabic", "ar");
}
