using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class AngleTests
{
    static readonly Quaternion quarterTurn = Angle.Euler(0, 90, 0);

    public AngleTests() => World.Start();

    [Fact]
    public void Signed_angle_subtracts_a_full_turn_above_180_degrees()
    {
        Assert.Equal([-90, 180, -200, 0, 200], new float[] { 270, 180, -200, 360, 560 }.Select(GeometryClasses.SignedAngle));
        Assert.Equal(new(-10, 10, 0), GeometryClasses.SignedAngles(new(350, 10, 0)));
    }

    [Fact]
    public void Damped_rotation_approaches_its_target_and_stops_there()
    {
        var rotation = Quaternion.Identity;
        float speed = 0;
        float remainingAngle = 90;

        for (int frame = 0; frame < 240; frame++)
        {
            World.Step();
            rotation = GeometryClasses.SmoothDampRotation(rotation, quarterTurn, ref speed, smoothTime: .3f);
            Assert.True(Angle.Between(rotation, quarterTurn) <= remainingAngle + .01f);
            remainingAngle = Angle.Between(rotation, quarterTurn);
        }

        Assert.Equal(quarterTurn, rotation);
        Assert.Equal(0, speed);
    }

    [Fact]
    public void Rotation_without_damping_reaches_its_target_at_once()
    {
        float speed = 0;
        World.Step();

        var rotation = GeometryClasses.SmoothDampRotation(Quaternion.Identity, quarterTurn, ref speed, smoothTime: 0);

        Assert.True(Angle.Between(rotation, quarterTurn) < .01f);
    }

    [Fact]
    public void Only_the_unclamped_rotation_can_swing_away_from_its_target()
    {
        World.Step();
        float clampedSpeed = 600;
        float unclampedSpeed = 600;
        var clamped = GeometryClasses.SmoothDampRotation(Quaternion.Identity, quarterTurn, ref clampedSpeed, smoothTime: 1);
        var unclamped = GeometryClasses.SmoothDampUnclampedRotation(Quaternion.Identity, quarterTurn, ref unclampedSpeed, smoothTime: 1);

        Assert.Equal(0, Angle.Between(clamped, Quaternion.Identity), .01f);
        Assert.True(Angle.Between(unclamped, quarterTurn) > 95);
    }
}
