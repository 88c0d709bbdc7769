using Mobbi;
using static Mobbi.SteeredAgent.SteeringBehavior;

namespace Toybox.Framework.Tests;

public sealed class FlockingTests : MeadowTestBase
{
    [Fact]
    public void Flock_stays_together_without_overlapping()
    {
        var flock = Enumerable.Range(0, 6).Select(i => AddAgent(Flock, i % 3 * 2, i / 3 * 2, new(1, 0, .1f * i))).ToArray();
        foreach (var sheep in flock) sheep.AddFlockingTargets(flock);
        MoveAgents(5, flock);
        var centre = flock.Aggregate(Vector3.Zero, (sum, sheep) => sum + sheep.Position) / flock.Length;

        Assert.All(flock, sheep => Assert.True(Vector3.Distance(sheep.Position, centre) < 8));
        foreach (var sheep in flock)
            foreach (var other in flock) Assert.True(sheep == other || Vector3.Distance(sheep.Position, other.Position) > .1f);
    }

    [Fact]
    public void Steering_allocates_nothing()
    {
        var flock = Enumerable.Range(0, 4).Select(i => AddAgent(Flock, i, 0, new(1, 0, 0))).ToArray();
        foreach (var sheep in flock) sheep.AddFlockingTargets(flock);
        flock[0].AddObstacle(new SceneObject(name: "Rock").Add<AgentObstacle>());
        for (int i = 0; i < 100; i++) MoveAgents(Time.FrameSeconds / 2, flock);
        long allocatedBytes = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) MoveAgents(Time.FrameSeconds / 2, flock);

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - allocatedBytes);
    }
}
