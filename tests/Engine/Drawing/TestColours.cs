namespace Toybox.Engine.Tests;

static class TestColours
{
    public static readonly RgbaColour Red = new(1, 0, 0);
    public static readonly RgbaColour Green = new(0, 1, 0);
    public static readonly RgbaColour Blue = new(0, 0, 1);
    public static readonly RgbaColour Black = new(0, 0, 0);

    /// <summary>Asserts that a pixel has the expected colour, with a tolerance for rounding and lighting.</summary>
    public static void AssertNear(RgbaColour expected, RgbaColour actual) =>
        Assert.True(Vector4.Distance(expected, actual) < .05f, $"{actual} is not {expected}.");
}
