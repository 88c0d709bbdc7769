namespace Toybox.Engine.Tests;

public sealed class MarkupTests
{
    [Fact]
    public void Line_positions_include_the_tags()
    {
        const string Text = "The <b>quick</b> brown fox\njumps <color=#ff0000>over</color> it\n\nend";
        string[] expected = ["The <b>quick</b> ", "brown fox\n", "jumps <color=#ff0000>over</color> ", "it\n", "\n", "end"];
        Assert.Equal(expected, TestText.SplitLines(Text, width: 105));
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
}
