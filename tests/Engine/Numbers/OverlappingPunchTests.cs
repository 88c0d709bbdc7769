namespace Toybox.Engine.Tests;

/// <summary>Tests for overlapping punch and shake tweens, which occur when the player taps a toy repeatedly.</summary>
public sealed class OverlappingPunchTests
{
    const int Taps = 20;
    const float ScalePunch = .5f;

    readonly Transform target;

    public OverlappingPunchTests()
    {
        World.Start();
        target = new SceneObject().Transform;
    }

    [Fact]
    public void Overlapping_punches_do_not_add_up()
    {
        const float Tolerance = .1f;
        for (int tap = 0; tap < Taps; tap++)
        {
            PunchAndShake();
            Assert.InRange(target.LocalScale.X, 1 - ScalePunch - Tolerance, 1 + ScalePunch + Tolerance);
        }
    }

    [Fact]
    public void Killed_punches_and_shakes_leave_no_offset()
    {
        for (int tap = 0; tap < Taps; tap++) PunchAndShake();

        // The offsets of running tweens must not affect a new parent and position.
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
        for (int tap = 0; tap < Taps; tap++)
        {
            target.Nudge();
            World.Simulate(.1f);
            target.Position = target.Position with { X = tap };
        }
        World.Simulate(1);

        var lastPosition = new Vector3(Taps - 1, 0, 0);
        Assert.Equal(0, Vector3.Distance(lastPosition, target.Position), 1e-3f);
    }

    /// <summary>Starts three punch tweens and a shake tween of one second each, and simulates their first frames.</summary>
    void PunchAndShake()
    {
        target.PunchPosition(Vector3.UnitY, seconds: 1);
        target.PunchScale(new(ScalePunch), seconds: 1);
        target.PunchRotation(new(0, 0, 30), seconds: 1);
        target.ShakePosition(Vector3.One, seconds: 1);
        World.Simulate(.13f);
    }
}
