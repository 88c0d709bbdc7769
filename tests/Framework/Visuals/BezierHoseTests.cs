using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class BezierHoseTests
{
    public BezierHoseTests() => World.Start();

    [Fact]
    public void Middle_of_a_hose_follows_with_a_delay()
    {
        var carrier = new SceneObject(name: "Carrier") { Transform = { Position = new(4, 0, 0) } };
        var line = carrier.Add<LineRenderer>();
        var tap = new SceneObject(name: "Tap").Transform;
        carrier.Add<BezierHose>(hose => hose.hoseAnchor = tap);

        World.Simulate(3);
        Assert.Equal(31, line.Count);
        Assert.Equal(Vector3.Zero, line[0]);
        Assert.Equal(carrier.Transform.Position, line[30]);
        Assert.Equal(new(2, 1, -.5f), line[15], (a, b) => Vector3.Distance(a, b) < .05f);

        carrier.Transform.Position = new(10, 0, 0);
        World.Simulate(.1f);
        Assert.Equal(10, line[30].X);
        Assert.InRange(line[15].X, 2, 3.5f);

        World.Simulate(3);
        Assert.Equal(5, line[15].X, .05f);

        // There is no delay when both ends of the stream move together.
        carrier.Transform.Position += new Vector3(20, 0, 0);
        tap.Position += new Vector3(20, 0, 0);
        World.Step();
        Assert.Equal(25, line[15].X, .05f);
    }
}
