using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class GradientSkyTests
{
    readonly Camera camera;
    readonly GradientSkyboxMaterial sky;

    public GradientSkyTests()
    {
        World.Start();
        this.camera = new SceneObject("Camera").Add<Camera>(camera => (camera.Background, camera.DrawsSky) = (RgbaColour.White, false));
        sky = this.camera.Add<GradientSkyboxMaterial>();
    }

    [Theory]
    [InlineData(1.5f, null, 1.099f, 1.1f)]
    [InlineData(null, -3f, .9f, .901f)]
    [InlineData(-1f, null, 0, 1.1f)]
    [InlineData(.5f, .5f, .5f, .501f)]
    [InlineData(3f, 4f, 2, 2)]
    [InlineData(2f, 1f, 2, 2)]
    public void Its_two_heights_keep_their_order_and_their_range(float? end, float? start, float endsAt, float startsAt)
    {
        if (end is null) sky.BottomColorStartPosition = start!.Value;
        else if (start is null) sky.TopColorEndPosition = end.Value;
        else sky.SetPositions(end.Value, start.Value);
        Assert.Equal(endsAt, sky.TopColorEndPosition, 1e-5f);
        Assert.Equal(startsAt, sky.BottomColorStartPosition, 1e-5f);
        Assert.Equal(sky.TopColorEndPosition, camera.Sky!.Properties.GetFloat(SkyProperties.EndTop));
        Assert.Equal(sky.BottomColorStartPosition, camera.Sky.Properties.GetFloat(SkyProperties.StartBottom));
    }

    [Fact]
    public void The_camera_shows_it_in_its_colours()
    {
        Assert.Same(sky.SkyMaterial, camera.Sky);
        Assert.True(camera is { DrawsSky: true, Background: null });
        sky.SetColors((RgbaColour)Palette.Ocean, (RgbaColour)Palette.Milk);
        Assert.Equal((RgbaColour)Palette.Ocean, camera.Sky!.Properties.GetColour(SkyProperties.TopColour));
        Assert.Equal((RgbaColour)Palette.Milk, camera.Sky.Properties.GetColour(SkyProperties.BottomColour));
    }
}
