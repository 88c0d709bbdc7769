using Mobbi;
using Mobbi.VyxWater;

namespace Toybox.Framework.Tests;

/// <summary>
/// Tests for the splash of an object that passes through the water surface. Each test starts with a stone just above the surface.
/// </summary>
public sealed class SplasherTests : SplashFixture
{
    readonly Transform stone;

    public SplasherTests()
    {
        stone = new SceneObject(name: "Stone") { Transform = { Position = new(1, .02f, 0) } }.Transform;
        stone.Object.Add<Splasher>();
        play.Wait(Time.FrameSeconds);
    }

    [Theory]
    [InlineData(10, .5f, .25f)]
    [InlineData(90, 1, 1)]
    public void Object_that_passes_through_the_surface_makes_a_splash(float speed, float downScale, float upScale)
    {
        MoveStone(-speed);
        Assert.True(splashes.Splashes[0].Object.IsActive);
        Assert.Equal(downScale, splashes.Splashes[0].Transform.LocalScale.X, .01f);
        Assert.Equal(0, Vector3.Distance(new(1, 0, 0), splashes.Splashes[0].Transform.Position), 1e-3f);

        MoveStone(speed);
        Assert.True(splashes.Splashes[1].Object.IsActive);
        Assert.Equal(upScale, splashes.Splashes[1].Transform.LocalScale.X, .01f);
    }

    [Fact]
    public void Slow_object_makes_no_splash()
    {
        const float Speed = 3.9f;

        MoveStone(-Speed);
        MoveStone(Speed);

        Assert.Empty(VisibleSplashes);
    }

    [Fact]
    public void Object_makes_no_splash_when_it_is_moved_to_its_initial_position()
    {
        var boat = new SceneObject(name: "Boat") { Transform = { Position = new(0, -1, 0) } };
        boat.Add<Splasher>();
        boat.Transform.Position = new(0, 1, 0);

        play.Wait(Time.FrameSeconds);

        Assert.Empty(VisibleSplashes);
    }

    // Moves the stone for a single frame.
    void MoveStone(float verticalSpeed)
    {
        stone.Position += new Vector3(0, verticalSpeed * Time.FrameSeconds, 0);
        play.Wait(Time.FrameSeconds);
    }
}
