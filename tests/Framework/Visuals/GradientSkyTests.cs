using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class GradientSkyTests
{
    readonly Camera camera;
    readonly GradientSkyboxMaterial sky;

    public GradientSkyTests()
    {
        World.Start();
        camera = new SceneObject(name: "Camera").Add<Camera>(static added =>
        {
            added.Background = RgbaColour.White;
            added.DrawsSky = false;
        });
        sky = camera.Add<GradientSkyboxMaterial>();
    }

    [Theory]
    [InlineData(1.5f, 1.099f)]
    [InlineData(-1, 0)]
    public void Upper_colour_ends_above_the_lower_one(float topEnd, float expectedTopEnd)
    {
        sky.TopColorEndPosition = topEnd;
        AssertPositions(expectedTopEnd, 1.1f);
    }

    [Fact]
    public void Lower_colour_starts_below_the_upper_one()
    {
        sky.BottomColorStartPosition = -3;
        AssertPositions(.9f, .901f);
    }

    [Theory]
    [InlineData(.5f, .5f, .5f, .501f)]
    [InlineData(3, 4, 2, 2)]
    [InlineData(2, 1, 2, 2)]
    public void Colour_positions_keep_their_order_and_their_range(float topEnd, float bottomStart, float expectedTopEnd,
        float expectedBottomStart)
    {
        sky.SetPositions(topEnd, bottomStart);
        AssertPositions(expectedTopEnd, expectedBottomStart);
    }

    [Fact]
    public void Camera_shows_the_sky_in_its_colours()
    {
        Assert.Same(sky.SkyMaterial, camera.Sky);
        Assert.True(camera is { DrawsSky: true, Background: null });
        sky.SetColors((RgbaColour)Palette.Ocean, (RgbaColour)Palette.Milk);
        Assert.Equal((RgbaColour)Palette.Ocean, camera.Sky!.Properties.GetColour(SkyProperties.TopColour));
        Assert.Equal((RgbaColour)Palette.Milk, camera.Sky.Properties.GetColour(SkyProperties.BottomColour));
    }

    void AssertPositions(float topEnd, float bottomStart)
    {
        Assert.Equal(topEnd, sky.TopColorEndPosition, 1e-5f);
        Assert.Equal(bottomStart, sky.BottomColorStartPosition, 1e-5f);
        Assert.Equal(sky.TopColorEndPosition, camera.Sky!.Properties.GetFloat(SkyProperties.EndTop));
        Assert.Equal(sky.BottomColorStartPosition, camera.Sky.Properties.GetFloat(SkyProperties.StartBottom));
    }
}
