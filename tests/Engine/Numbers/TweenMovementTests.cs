/*
 * Samples rotations and jumps partway and compares them with poses worked out by hand. The
 * constructor starts a new world with one target for each test.
 */
namespace Toybox.Engine.Tests;

public sealed class TweenMovementTests
{
    readonly Transform target;

    public TweenMovementTests()
    {
        World.Start();
        target = new SceneObject().Transform;
    }

    [Fact]
    public void Rotation_takes_the_shorter_direction()
    {
        target.EulerAngles = new(0, 350, 0);
        target.RotateTo(new Vector3(0, 30, 0), seconds: 1).WithEase(Ease.Linear);

        World.Simulate(.75f);
        // The short way from 350 to 30 is 40 degrees through 0, so three quarters of it lead to
        // 380, which reads as 20.
        Assert.Equal(20, target.EulerAngles.Y, .1f);

        World.Simulate(.25f);
        Assert.Equal(30, target.EulerAngles.Y, .1f);
    }

    [Fact]
    public void Spin_includes_full_turns()
    {
        target.EulerAngles = new(0, 30, 0);

        target.SpinLocalTo(new(0, 30 + 720, 0), seconds: 1).WithEase(Ease.Linear);
        World.Simulate(.25f);
        // A quarter of 720 degrees is 180. Three quarters are 540, which reads as the same angle.
        Assert.Equal(30 + 180, target.EulerAngles.Y, .1f);

        World.Simulate(.5f);
        Assert.Equal(30 + 180, target.EulerAngles.Y, .1f);

        World.Simulate(.25f);

        target.SpinBy(new(0, 360, 0), seconds: 1).WithEase(Ease.Linear);
        World.Simulate(.5f);
        Assert.Equal(30 + 180, target.EulerAngles.Y, .1f);
    }

    [Fact]
    public void Jump_reaches_its_height_between_landings()
    {
        target.JumpTo(new(4, 2, 0), height: 1, seconds: 1, count: 2);
        World.Simulate(.25f);
        // Each jump takes half a second, so this is the top of the first: .5 from the steady climb
        // to 2, plus the height of 1.
        Assert.True(Vector3.Distance(new(1, 1.5f, 0), target.Position) < .01f);

        World.Simulate(.25f);
        Assert.True(Vector3.Distance(new(2, 1, 0), target.Position) < .01f);

        World.Simulate(.5f);
        Assert.Equal(new(4, 2, 0), target.Position);
    }
}
