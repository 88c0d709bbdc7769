using Mobbi;
using Mobbi.VyxWater;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class WaterSplashTests : WaterFixture
{
    static SplashController AddSplashController()
    {
        var splash = CreateDrops();
        splash.Add<Splash>();
        return new SceneObject(name: "Splashes").Add<SplashController>(controller => controller.splashPrefab = splash);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Touch_on_the_front_of_the_water_pushes_the_surface_down_there(float level)
    {
        var water = AddPool(water => water.idleWaveHeight = 0);
        water.Transform.Position = new(0, level, 0);
        var splashes = AddSplashController();
        var taps = water.Add<TapWaterSplasher>(taps => taps.proceduralWater = water);
        play.Wait(Time.FrameSeconds);
        taps.OnFacePointerDown(new() { Position = PixelAt(2, level - .1f) });
        Vector3 splashPosition = splashes.Splashes[0].Transform.Position;
        Assert.Equal(2, splashPosition.X, .009f);
        Assert.Equal(level, splashPosition.Y);

        float restHeight = GetHeightAt(water, x: 2);
        play.Wait(.1f);
        Assert.True(GetHeightAt(water, x: 2) < restHeight - .1f);

        // An orthographic camera that looks straight ahead never sees the surface from above.
        taps.OnSurfPointerDown(new() { Position = PixelAt(2) });
        Assert.False(splashes.Splashes[1].Object.IsActive);
    }

    [Fact]
    public void Splashes_are_reused_in_turn()
    {
        var splashes = AddSplashController();

        for (int i = 0; i < 6; i++) splashes.SplashAt(new(i, 0, 0), .5f);

        Assert.Equal([5, 1, 2, 3, 4], splashes.Splashes.Select(static splash => splash.Transform.Position.X));
    }

    [Fact]
    public void Hidden_splashes_are_shown_again()
    {
        var splashes = AddSplashController();
        for (int i = 0; i < 6; i++) splashes.SplashAt(new(i, 0, 0), .5f);
        play.Wait(.3f);
        Assert.All(splashes.Splashes, static splash => Assert.True(splash.Object.IsActive));

        play.Wait(.4f);
        Assert.All(splashes.Splashes, static splash => Assert.False(splash.Object.IsActive));

        splashes.DoSplash(default, 1);
        play.Wait(.3f);
        Assert.Single(splashes.Splashes, static splash => splash.Object.IsActive);
    }

    [Fact]
    public void Splash_hides_itself()
    {
        var splashes = AddSplashController();

        splashes.DoSplash(default, 1);
        play.Wait(.3f);
        Assert.Single(splashes.Splashes, static splash => splash.Object.IsActive);

        play.Wait(.4f);
        Assert.All(splashes.Splashes, static splash => Assert.False(splash.Object.IsActive));
    }

    [Theory]
    [InlineData(10, .5f, .25f)]
    [InlineData(90, 1, 1)]
    public void Object_that_passes_through_the_surface_makes_a_splash(float speed, float downScale, float upScale)
    {
        var splashes = AddSplashController();
        var stone = AddStone();

        MoveForOneFrame(stone, -speed);
        Assert.True(splashes.Splashes[0].Object.IsActive);
        Assert.Equal(downScale, splashes.Splashes[0].Transform.LocalScale.X, .01f);
        Assert.Equal(0, Vector3.Distance(new(1, 0, 0), splashes.Splashes[0].Transform.Position), 1e-3f);

        MoveForOneFrame(stone, speed);
        Assert.True(splashes.Splashes[1].Object.IsActive);
        Assert.Equal(upScale, splashes.Splashes[1].Transform.LocalScale.X, .01f);
    }

    [Fact]
    public void Slow_object_makes_no_splash()
    {
        const float Speed = 3.9f;
        var splashes = AddSplashController();
        var stone = AddStone();

        MoveForOneFrame(stone, -Speed);
        MoveForOneFrame(stone, Speed);

        Assert.All(splashes.Splashes, static splash => Assert.False(splash.Object.IsActive));
    }

    // Adds an object just above the surface of the water.
    Transform AddStone()
    {
        var stone = new SceneObject(name: "Stone") { Transform = { Position = new(1, .02f, 0) } };
        stone.Add<Splasher>();
        play.Wait(Time.FrameSeconds);
        return stone.Transform;
    }

    void MoveForOneFrame(Transform stone, float verticalSpeed)
    {
        stone.Position += new Vector3(0, verticalSpeed * Time.FrameSeconds, 0);
        play.Wait(Time.FrameSeconds);
    }
}
