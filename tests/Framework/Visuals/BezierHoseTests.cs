using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class BezierHoseTests
{
    const int LastPoint = 30;
    const int MiddlePoint = LastPoint / 2;

    readonly Transform tap;
    readonly Transform nozzle;
    readonly LineRenderer line;

    public BezierHoseTests()
    {
        World.Start();
        nozzle = new SceneObject(name: "Nozzle") { Transform = { Position = new(4, 0, 0) } }.Transform;
        line = nozzle.Add<LineRenderer>();
        tap = new SceneObject(name: "Tap").Transform;
        nozzle.Add<BezierHose>(hose => hose.hoseAnchor = tap);
        World.Simulate(3);
    }

    [Fact]
    public void Hose_is_a_curve_between_its_ends()
    {
        Assert.Equal(LastPoint + 1, line.Count);
        Assert.Equal(tap.Position, line[0]);
        Assert.Equal(nozzle.Position, line[LastPoint]);
        Assert.Equal(new(2, 1, -.5f), line[MiddlePoint], (a, b) => Vector3.Distance(a, b) < .05f);
    }

    [Fact]
    public void Middle_of_a_hose_follows_with_a_delay()
    {
        nozzle.Position = new(10, 0, 0);
        World.Simulate(.1f);
        Assert.Equal(10, line[LastPoint].X);
        Assert.InRange(line[MiddlePoint].X, 2, 3.5f);

        World.Simulate(3);
        Assert.Equal(5, line[MiddlePoint].X, .05f);
    }

    [Fact]
    public void Hose_moves_without_a_delay_if_both_of_its_ends_move_together()
    {
        nozzle.Position += new Vector3(20, 0, 0);
        tap.Position += new Vector3(20, 0, 0);
        World.Step();
        Assert.Equal(22, line[MiddlePoint].X, .05f);
    }
}
