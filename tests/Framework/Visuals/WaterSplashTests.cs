using Mobbi;
using Mobbi.VyxWater;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class WaterSplashTests : SplashFixture
{
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Touch_on_the_front_of_the_water_pushes_the_surface_down_there(float level)
    {
        const float TouchX = 2;
        var water = AddStillPool(level);
        var touches = water.Add<TapWaterSplasher>(touches => touches.proceduralWater = water);
        play.Wait(Time.FrameSeconds);

        touches.OnFacePointerDown(new() { Position = PixelAt(TouchX, level - .1f) });
        Vector3 splashPosition = Assert.Single(VisibleSplashes).Transform.Position;
        Assert.Equal(TouchX, splashPosition.X, .009f);
        Assert.Equal(level, splashPosition.Y);

        float restHeight = GetHeightAt(water, TouchX);
        play.Wait(.1f);
        Assert.True(GetHeightAt(water, TouchX) < restHeight - .1f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Touch_on_the_surface_makes_no_splash_if_the_camera_looks_straight_ahead(float level)
    {
        var water = AddStillPool(level);
        var touches = water.Add<TapWaterSplasher>(touches => touches.proceduralWater = water);
        play.Wait(Time.FrameSeconds);

        touches.OnSurfPointerDown(new() { Position = PixelAt(2) });

        Assert.Empty(VisibleSplashes);
    }

    [Fact]
    public void Splashes_are_reused_in_turn()
    {
        MakeSixSplashes();

        Assert.Equal([5, 1, 2, 3, 4], splashes.Splashes.Select(static splash => splash.Transform.Position.X));
    }

    [Fact]
    public void Splashes_hide_themselves()
    {
        MakeSixSplashes();
        play.Wait(SplashSeconds - .2f);
        Assert.Equal(5, VisibleSplashes.Count());

        play.Wait(.4f);
        Assert.Empty(VisibleSplashes);
    }

    [Fact]
    public void Hidden_splash_is_shown_again()
    {
        MakeSixSplashes();
        play.Wait(SplashSeconds + .2f);

        splashes.DoSplash(default, 1);
        play.Wait(SplashSeconds - .2f);
        Assert.Single(VisibleSplashes);

        play.Wait(.4f);
        Assert.Empty(VisibleSplashes);
    }

    ProceduralWater AddStillPool(float level)
    {
        var water = AddPool(static water => water.idleWaveHeight = 0);
        water.Transform.Position = new(0, level, 0);
        return water;
    }

    void MakeSixSplashes()
    {
        for (int i = 0; i < 6; i++) splashes.SplashAt(new(i, 0, 0), .5f);
    }
}
