using Mobbi;
using Mobbi.Steering;
using static Mobbi.SteeredAgent.SteeringBehavior;

namespace Toybox.Framework.Tests;

public sealed class SteeringTests
{
    readonly AgentBounds meadow;

    public SteeringTests()
    {
        World.Start();
        meadow = new SceneObject("Meadow").Add<AgentBounds>(bounds => (bounds.width, bounds.depth) = (40, 40));
    }

    SteeredAgent Agent(SteeredAgent.SteeringBehavior behaviour, float x = 0, float z = 0, Vector3 velocity = default)
    {
        var sceneObject = new SceneObject("Sheep");
        sceneObject.Transform.Position = new(x, 3, z);
        var agent = sceneObject.Add<SteeredAgent>(agent => (agent.Bounds, agent.Behavior) = (meadow, behaviour));
        World.Step();
        agent.ResetVelocityAndPosition(velocity, agent.Position);
        return agent;
    }

    static Transform AddSpot(float x, float z = 0)
    {
        var target = new SceneObject("Spot").Transform;
        target.Position = new(x, 5, z);
        return target;
    }

    static void Walk(float seconds, params SteeredAgent[] agents)
    {
        for (float time = 0; time < seconds; time += Time.FrameSeconds)
        {
            World.Step();
            foreach (var agent in agents) agent.UpdateBehavior();
        }
    }

    static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 1e-3f) =>
        Assert.True(Vector3.Distance(expected, actual) < tolerance, $"{actual} is not {expected}");

    [Fact]
    public void Ways_on_the_ground_keep_their_height()
    {
        Assert.Equal(MathF.PI / 2, new Vector3(0, 7, 3).Angle(), 1e-5f);
        Assert.Equal(new(-2, 0, 1), new Vector3(1, 9, 2).Perp());
        Vector3[] others = [Vector3.UnitZ, -Vector3.UnitZ, Vector3.UnitX];
        Assert.Equal([1, -1, 1], others.Select(other => Vector3.UnitX.Sign(other)));
        Vector3 offset = new(3, 4, 0);
        Vector3 angles = offset;
        Vector3 longer = offset;
        // Its length is 5, though only 3 of it lie on the ground.
        SteeringUtils.TruncateVector(ref offset, 4);
        AssertNear(new(4, 4, 0), offset);
        SteeringUtils.SetVectorAngle(ref angles, MathF.PI / 2);
        AssertNear(new(0, 4, 5), angles);
        SteeringUtils.SetVectorMagnitude(ref longer, 10);
        AssertNear(new(10, 4, 0), longer);
    }

    [Fact]
    public void It_slows_down_to_arrive_or_runs_to_the_last()
    {
        SteeredAgent calm = Agent(Arrive);
        SteeredAgent wild = Agent(Seek);
        wild.SeekTarget = AddSpot(6);
        calm.SeekTarget = wild.SeekTarget;
        Walk(1, calm, wild);
        Assert.Equal(2, calm.Velocity.Length(), .01f);
        Assert.True(Vector3.Dot(calm.Transform.Forward, Vector3.UnitX) > .95f);
        Walk(1.8f, calm, wild);
        Assert.Equal(2, wild.Velocity.Length(), .01f);
        Assert.True(calm.Velocity.Length() < 1.5f);
        Walk(9, calm, wild);
        AssertNear(new(6, 0, 0), calm.Transform.Position, .1f);
        calm.Behavior = None;
        Walk(Time.FrameSeconds, calm);
        Assert.Equal(default, calm.Velocity);
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(7, false)]
    public void It_flees_only_from_what_is_near(float distance, bool flees)
    {
        var agent = Agent(Flee, velocity: new(.1f, 0, 0));
        agent.FleeTarget = AddSpot(distance);
        Walk(.5f, agent);
        Assert.Equal(flees, agent.Velocity.X < 0);
    }

    [Fact]
    public void It_flees_from_its_own_spot()
    {
        var agent = Agent(Flee);
        agent.FleeTarget = AddSpot(0);
        Walk(1, agent);
        Assert.True(agent.Position.Length() > .5f);
    }

    [Theory]
    [InlineData(true, 10, -1.5f)]
    [InlineData(false, -10, 1.5f)]
    public void At_the_edge_it_turns_back_or_comes_in_on_the_other_side(bool bounces, float x, float speed)
    {
        meadow.width = 20;
        var agent = Agent(None, 9.99f);
        agent.edgeBehavior = bounces ? AgentBounds.EdgeBehavior.Bounce : AgentBounds.EdgeBehavior.Wrap;
        agent.ResetVelocityAndPosition(new(1.5f, 0, 0), agent.Position);
        Step(agent);
        Assert.Equal(x, agent.Position.X);
        Assert.Equal(speed, agent.Velocity.X);
        Assert.True(meadow.Contains(new(-10, 50, 0)));
        Assert.False(meadow.Contains(new(10, 0, 0)));
        agent.IgnoreBounds = true;
        agent.Position = new(30, 7, 0);
        Step(agent);
        Assert.Equal(30, (int)MathF.Round(agent.Position.X));
        Assert.Equal(0, agent.Position.Y);

        // The body without the wishes.
        static void Step(SteeredAgent agent)
        {
            World.Step();
            agent.Behavior = Seek;
            agent.SeekTarget = null;
            agent.UpdateBehavior();
        }
    }

    [Fact]
    public void It_steers_around_what_lies_ahead()
    {
        var agent = Agent(Seek, velocity: new(2, 0, 0));
        var rock = new SceneObject("Rock").Add<AgentObstacle>();
        agent.AddObstacles([rock, rock]);
        Assert.Single(agent.obstacles);
        rock.Transform.Position = new(1.5f, 9, 1);
        agent.MaxSpeed = 2;
        agent.UpdateBehavior();
        // A force of .875 to the side, and then no faster than before.
        AssertNear(Vector3.Normalize(new(2, 0, -.875f)) * 2, agent.Velocity);

        agent.ResetVelocityAndPosition(new(2, 0, 0), default);
        rock.Transform.Position = new(-1.5f, 0, 1);
        agent.UpdateBehavior();
        AssertNear(new(2, 0, 0), agent.Velocity);
        agent.RemoveObstacles([rock]);
        Assert.Empty(agent.obstacles);
    }

    [Fact]
    public void A_path_is_followed_round_and_round_or_to_its_end()
    {
        SteeredAgent round = Agent(FollowPath);
        SteeredAgent once = Agent(FollowPath);
        once.Path = [AddSpot(5), AddSpot(5, 5), AddSpot(0, 5)];
        round.Path = once.Path;
        once.LoopPath = false;
        var seen = new HashSet<int>();
        for (int second = 0; second < 20; second++)
        {
            Walk(1, round, once);
            for (int i = 0; i < 3; i++)
                if (second > 10 && Vector3.Distance(round.Position, round.Path[i].Position with { Y = 0 }) < 2) seen.Add(i);
        }
        Assert.Equal(3, seen.Count);
        AssertNear(new(0, 0, 5), once.Position, .2f);
    }

    [Fact]
    public void A_flock_stays_together_but_not_on_one_heap()
    {
        var flock = Enumerable.Range(0, 6).Select(i => Agent(Flock, i % 3 * 2, i / 3 * 2, new(1, 0, .1f * i))).ToArray();
        foreach (var sheep in flock) sheep.AddFlockingTargets(flock);
        Walk(5, flock);
        var centre = flock.Aggregate(Vector3.Zero, (sum, sheep) => sum + sheep.Position) / flock.Length;
        Assert.All(flock, sheep => Assert.True(Vector3.Distance(sheep.Position, centre) < 8));
        foreach (var sheep in flock)
            foreach (var other in flock) Assert.True(sheep == other || Vector3.Distance(sheep.Position, other.Position) > .1f);
    }

    [Fact]
    public void Steering_allocates_nothing()
    {
        var flock = Enumerable.Range(0, 4).Select(i => Agent(Flock, i, 0, new(1, 0, 0))).ToArray();
        foreach (var sheep in flock) sheep.AddFlockingTargets(flock);
        flock[0].AddObstacle(new SceneObject("Rock").Add<AgentObstacle>());
        for (int i = 0; i < 100; i++) Walk(Time.FrameSeconds / 2, flock);
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++) Walk(Time.FrameSeconds / 2, flock);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
