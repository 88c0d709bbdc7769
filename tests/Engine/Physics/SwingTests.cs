namespace Toybox.Engine.Tests;

/// <summary>Tests for hinge joints that move freely, with a swing as an example.</summary>
public sealed class SwingTests
{
    static readonly Vector3 pivot = new(0, 5, 0);
    static readonly Vector3 start = new(2, 3, 0);

    readonly Transform seat;
    readonly HingeJoint hinge;

    public SwingTests()
    {
        var scene = new PhysicsScene(hasFloor: false);
        var body = scene.AddBox(start, new(.5f, .1f, .5f));
        seat = body.Transform;
        hinge = body.Add<HingeJoint>(static newHinge =>
        {
            newHinge.Axis = Vector3.UnitZ;
            newHinge.Anchor = pivot - start;
        });
    }

    [Fact]
    public void Swing_reaches_the_other_side()
    {
        float minX = FrameValues.Record(240, () => seat.Position.X).Min();

        Assert.InRange(minX, -start.X - .05f, -1.5f);
    }

    [Fact]
    public void Swing_keeps_its_length()
    {
        var lengths = FrameValues.Record(240, () => Vector3.Distance(seat.Position, pivot));

        Assert.All(lengths, static length => Assert.Equal(Vector3.Distance(start, pivot), length, .05f));
    }

    [Fact]
    public void Swing_falls_when_its_joint_is_disabled()
    {
        World.Simulate(4);

        hinge.IsEnabled = false;
        World.Simulate(2);

        Assert.True(seat.Position.Y < -5);
    }
}
