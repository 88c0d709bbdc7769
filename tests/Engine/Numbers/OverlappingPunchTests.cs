namespace Toybox.Engine.Tests;

/// <summary>Tests of punches and shakes that overlap, as when a child taps a toy repeatedly.</summary>
public sealed class OverlappingPunchTests
{
    readonly Transform target;

    public OverlappingPunchTests()
    {
        World.Start();
        target = new SceneObject().Transform;
    }

    [Fact]
    public void Overlapping_punches_and_shakes_leave_no_offset()
    {
        for (int tap = 0; tap < 20; tap++)
        {
            target.PunchPosition(Vector3.UnitY, seconds: 1);
            target.PunchScale(new(.5f), seconds: 1);
            target.PunchRotation(new(0, 0, 30), seconds: 1);
            target.ShakePosition(Vector3.One, seconds: 1);
            World.Simulate(.13f);
            Assert.InRange(target.LocalScale.X, .4f, 1.6f);
        }

        // The remaining offsets of the tweens must not affect a new parent and position.
        var newPosition = new Vector3(0, 2, 0);
        target.SetParent(new SceneObject(name: "Tray").Transform, keepWorld: false);
        target.LocalPosition = newPosition;
        World.Simulate(.1f);
        Assert.NotEqual(newPosition, target.LocalPosition);

        Tweening.Kill(target);
        World.Step();
        Assert.Equal(newPosition, target.LocalPosition);
        Assert.Equal(Vector3.One, target.LocalScale);
        Assert.True(target.LocalRotation.IsIdentity);
    }

    [Fact]
    public void Nudges_do_not_displace_a_moving_object()
    {
        for (int tap = 0; tap < 20; tap++)
        {
            target.Nudge();
            World.Simulate(.1f);
            target.Position = target.Position with { X = tap };
        }
        World.Simulate(1);
        Assert.Equal(0, Vector3.Distance(new(19, 0, 0), target.Position), 1e-3f);
    }
}
