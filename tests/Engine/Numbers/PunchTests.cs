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
    public void Punch_reaches_its_strength_and_returns_to_the_start()
    {
        var position = new Vector3(1, 2, 3);
        var rotation = Angle.Euler(10, 20, 30);
        target.Position = position;
        target.Rotation = rotation;
        var heights = new List<float>();
        var scales = new List<float>();
        var tilts = new List<float>();

        target.PunchPosition(new(0, 2, 0), seconds: 1, vibrato: 6, elasticity: .5f);
        target.PunchScale(new(1), seconds: .5f, vibrato: 2);
        target.PunchAroundAxis(target.Forward, 25, seconds: 1);
        for (int i = 0; i < 60; i++)
        {
            World.Step();
            heights.Add(target.Position.Y);
            scales.Add(target.LocalScale.X);
            tilts.Add(Angle.Between(rotation, target.Rotation));
        }

        Assert.Equal(2 + 2, heights.Max(), .1f);
        Assert.InRange(heights.Min(), 1, 1.5f);
        Assert.Equal(1, scales.Min());
        Assert.Equal(2, MathF.Round(scales.Max(), 1));
        Assert.Equal(25, tilts.Max(), 1.5f);
        Assert.Equal(position, target.Position);
        Assert.Equal(Vector3.One, target.LocalScale);
        Assert.Equal(0, Angle.Between(rotation, target.Rotation), .1f);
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
}
