using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Framework.Tests;

public sealed class HeadTests : HeadFixture
{
    [Theory]
    [InlineData(5, 1, 5, 0, 45)]
    [InlineData(5, 1, 1, 0, 45)]
    [InlineData(-1, 1, 10, 0, -5.71f)]
    [InlineData(0, 50, 5, 310, 0)]
    [InlineData(0, 0, 1.732f, 30, 0)]
    [InlineData(0, 9, 0, 0, 0)]
    [InlineData(4, 1, -3, 0, 45)]
    public void Head_turns_to_its_object_of_interest_within_limits(float x, float y, float z, float pitch, float yaw)
    {
        AddHead().ObjectOfInterest = AddTarget(x, y, z);
        World.Simulate(2);
        Assert.Equal(pitch, headBone.EulerAngles.X, .5f);
        Assert.Equal(0, Angle.Difference(yaw, headBone.EulerAngles.Y), .5f);
    }

    [Fact]
    public void Lower_neck_bones_take_half_as_much_of_the_rotation_each()
    {
        var middle = headBone.Object.AddChild("Middle").Transform;
        var top = middle.Object.AddChild("Top").Transform;

        AddHead(top, middle, headBone).ObjectOfInterest = AddTarget(3, 1, 3);
        World.Simulate(2);
        // The lowest bone takes a quarter of the rotation. The others add their own parts to it.
        Assert.Equal([11.25f, 45 / 2f, 45], [headBone.EulerAngles.Y, middle.EulerAngles.Y, top.EulerAngles.Y],
            (a, b) => MathF.Abs(a - b) < .6f);
    }

    [Fact]
    public void Head_that_may_not_look_around_any_more_returns_slowly()
    {
        var head = AddHead();
        head.ObjectOfInterest = AddTarget(5, 1, 5);
        World.Simulate(2);

        head.CanLookAround = false;
        World.Step();
        Assert.Equal(45, headBone.EulerAngles.Y, 1f);

        World.Simulate(1.5f);
        Assert.Equal(0, Angle.Difference(0, headBone.EulerAngles.Y), .5f);
    }

    [Fact]
    public void Head_returns_at_once_on_a_reset()
    {
        var head = AddHead();
        head.ObjectOfInterest = AddTarget(5, 1, 5);
        World.Simulate(2);
        Assert.Equal(45, headBone.EulerAngles.Y, 1f);

        head.ResetNeckRotations();

        Assert.Equal(Quaternion.Identity, headBone.LocalRotation);
    }

    [Fact]
    public void Head_that_may_look_around_again_turns_back_to_its_object_of_interest()
    {
        var head = AddHead();
        head.ObjectOfInterest = AddTarget(5, 1, 5);
        head.CanLookAround = false;
        World.Simulate(2);
        Assert.Equal(Quaternion.Identity, headBone.LocalRotation);

        head.CanLookAround = true;
        World.Simulate(2);

        Assert.Equal(45, headBone.EulerAngles.Y, 1f);
    }

    [Fact]
    public void Reset_of_a_destroyed_neck_is_logged()
    {
        var head = AddHead();
        var log = new LogRecorder();
        headBone.Object.DestroyNow();
        head.ResetNeckRotations();
        Assert.Contains("[MobbiCharacterHead::ResetNeckRotations] Called at bad time (", Assert.Single(log.Lines));
    }

    [Fact]
    public void Head_of_a_figure_that_faces_the_camera_keeps_moving()
    {
        // At 180 degrees, the yaw of the body wraps around.
        body.Transform.LocalEulerAngles = new(0, 180, 0);
        var head = AddHead();
        head.ObjectOfInterest = AddTarget(5, 1, -5);

        for (int i = 0; i < 6; i++)
        {
            body.Transform.LocalEulerAngles = new(0, i % 2 == 0 ? 179.9f : 180.1f, 0);
            World.Step();
        }

        Assert.InRange(Angle.Between(headBone.Rotation, body.Transform.Rotation), 1, 40);
    }

    [Fact]
    public void Derived_heads_decide_whether_they_look_around()
    {
        var head = AddHead<SleepingHead>();
        head.CanLookAround = true;
        head.ObjectOfInterest = AddTarget(5, 1, 5);
        World.Simulate(1);
        Assert.Equal(Quaternion.Identity, headBone.LocalRotation);
        Assert.Equal(headBone, head.HeadTransform);
    }

    sealed class SleepingHead : TottleHead
    {
        public override bool CanLookAround { get => false; set { } }
    }
}
