/*
 * Checks how six hexadecimal digits become a colour, two for each component, and what happens to
 * other or missing characters.
 */
using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class HexColourTests
{
    [Theory]
    [InlineData("FF0000", 255, 0, 0)]
    [InlineData("fcd308", 252, 211, 8)]
    public void Colours_are_parsed_from_six_hexadecimal_digits(string text, float red, float green, float blue) =>
        AssertColour(text, red, green, blue);

    [Theory]
    [InlineData("#FF0000", 0x0F, 0xF0, 0)]
    [InlineData("01G0F9 and more", 0x01, 0, 0xF9)]
    public void Other_characters_count_as_the_digit_0(string text, float red, float green, float blue) =>
        AssertColour(text, red, green, blue);

    [Fact]
    public void Colour_with_missing_digits_throws() => Assert.Throws<IndexOutOfRangeException>(() => Utils.ColorFromHex("FF00"));

    /// <summary>
    /// Both ways of parsing must give the same opaque colour.
    /// </summary>
    static void AssertColour(string text, float red, float green, float blue)
    {
        RgbaColour colour = default;
        Utils.SetHexColor(ref colour, text);
        Assert.Equal(new(red / 255, green / 255, blue / 255, Alpha: 1), colour);
        Assert.Equal(colour, Utils.ColorFromHex(text));
    }
}
