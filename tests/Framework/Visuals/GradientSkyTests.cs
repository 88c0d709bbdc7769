using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class GradientSkyTests
{
    readonly Camera camera;
    readonly GradientSkyboxMaterial sky;

    public GradientSkyTests()
    {
        World.Start();
        this.camera = new SceneObject(name: "Camera").Add<Camera>(camera =>
        {
            camera.Background = RgbaColour.White;
            camera.DrawsSky = false;
        });
        sky = this.camera.Add<GradientSkyboxMaterial>();
    }

    [Theory]
    [InlineData(1.5f, null, 1.099f, 1.1f)]
    [InlineData(null, -3f, .9f, .901f)]
    [InlineData(-1f, null, 0, 1.1f)]
    [InlineData(.5f, .5f, .5f, .501f)]
    [InlineData(3f, 4f, 2, 2)]
    [InlineData(2f, 1f, 2, 2)]
    public void Colour_positions_keep_their_order_and_their_range(float? topEnd, float? bottomStart, float expectedTopEnd,
        float expectedBottomStart)
    {
        if (topEnd is null) sky.BottomColorStartPosition = bottomStart!.Value;
        else if (bottomStart is null) sky.TopColorEndPosition = topEnd.Value;
        else sky.SetPositions(topEnd.Value, bottomStart.Value);

        Assert.Equal(expectedTopEnd, sky.TopColorEndPosition, 1e-5f);
        Assert.Equal(expectedBottomStart, sky.BottomColorStartPosition, 1e-5f);
        Assert.Equal(sky.TopColorEndPosition, camera.Sky!.Properties.GetFloat(SkyProperties.EndTop));
        Assert.Equal(sky.BottomColorStartPosition, camera.Sky.Properties.GetFloat(SkyProperties.StartBottom));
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
}
