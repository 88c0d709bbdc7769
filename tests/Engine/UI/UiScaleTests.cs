namespace Toybox.Engine.Tests;

public sealed class UiScaleTests
{
    [Theory]
    // The reference size is 1000 x 500. The scale is determined by the width (0), the height (1), the average of both (.5), or whichever
    // lets the reference size fit completely (null).
    [InlineData(1000, 500, null, 1, 1000, 500)]
    [InlineData(2000, 2000, null, 2, 1000, 1000)]
    [InlineData(1024, 768, null, 1.024f, 1000, 750)]
    [InlineData(1280, 720, null, 1.28f, 1000, 562.5f)]
    [InlineData(1024, 768, 0f, 1.024f, 1000, 750)]
    [InlineData(1024, 768, 1f, 1.536f, 666.667f, 500)]
    [InlineData(2000, 500, .5f, 1.41421f, 1414.21f, 353.553f)]
    public void Scale_depends_on_the_reference_size(int width, int height, float? match, float scale, float uiWidth, float uiHeight)
    {
        var screen = UiScreen.Open();
        var root = screen.Root!;
        root.ReferenceSize = new(1000, 500);
        root.HeightMatchWeight = match;

        Screen.Resize(width, height);

        Assert.Equal(scale, root.ScaleFactor, .001f);
        VectorAssert.Near(new(uiWidth, uiHeight), screen.Size);
        VectorAssert.Near(Vector2.Zero, screen.LowerLeft());
        VectorAssert.Near(new(width, height), screen.UpperRight());
    }
}
