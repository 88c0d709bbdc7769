namespace Toybox.Engine.Tests;

public sealed class PunchTests
{
    readonly Transform target;

    public PunchTests()
    {
        World.Start();
        target = new SceneObject().Transform;
    }

    [Fact]
    public void Position_punch_reaches_its_strength_and_returns_to_the_start()
    {
        var position = new Vector3(1, 2, 3);
        target.Position = position;

        target.PunchPosition(new(0, 2, 0), seconds: 1, vibrato: 6, elasticity: .5f);
        var heights = RecordOneSecond(() => target.Position.Y);

        Assert.Equal(2 + 2, heights.Max(), .1f);
        Assert.InRange(heights.Min(), 1, 1.5f);
        Assert.Equal(position, target.Position);
    }

    [Fact]
    public void Scale_punch_reaches_its_strength_and_returns_to_the_start()
    {
        target.PunchScale(new(1), seconds: .5f, vibrato: 2);
        var scales = RecordOneSecond(() => target.LocalScale.X);

        Assert.Equal(1, scales.Min());
        Assert.Equal(2, MathF.Round(scales.Max(), 1));
        Assert.Equal(Vector3.One, target.LocalScale);
    }

    [Fact]
    public void Rotation_punch_reaches_its_angle_and_returns_to_the_start()
    {
        var rotation = Angle.Euler(10, 20, 30);
        target.Rotation = rotation;

        target.PunchAroundAxis(target.Forward, 25, seconds: 1);
        var angles = RecordOneSecond(() => Angle.Between(rotation, target.Rotation));

        Assert.Equal(25, angles.Max(), 1.5f);
        Assert.Equal(0, angles[^1], .1f);
    }

    [Fact]
    public void Line_stays_attached_to_a_punched_object()
    {
        var line =
            new SceneObject(name: "Line").Add<LineRenderer>(line => line.AttachEnds(new SceneObject(name: "Hook").Transform, target));

        target.PunchPosition(new(0, 3, 0), seconds: 1);
        World.Simulate(.05f);

        Assert.True(target.Position.Y > .5f);
        Assert.Equal(target.Position.Y, line.Bounds.Max.Y, .1f);
    }

    // Simulates one second, and returns the value after each frame.
    static List<float> RecordOneSecond(Func<float> measure)
    {
        var values = new List<float>();
        for (int i = 0; i < 60; i++)
        {
            World.Step();
            values.Add(measure());
        }
        return values;
    }
}
