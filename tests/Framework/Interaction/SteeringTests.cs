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
        meadow = new SceneObject(name: "Meadow").Add<AgentBounds>(bounds =>
        {
            bounds.width = 40;
            bounds.depth = 40;
        });
    }

    SteeredAgent AddAgent(SteeredAgent.SteeringBehavior behaviour, float x = 0, float z = 0, Vector3 velocity = default)
    {
        var sceneObject = new SceneObject(name: "Sheep");
        sceneObject.Transform.Position = new(x, 3, z);
        var agent = sceneObject.Add<SteeredAgent>(agent =>
        {
            agent.Bounds = meadow;
            agent.Behavior = behaviour;
        });
        World.Step();
        agent.ResetVelocityAndPosition(velocity, agent.Position);
        return agent;
    }

    static Transform AddSpot(float x, float z = 0)
    {
        var target = new SceneObject(name: "Spot").Transform;
        target.Position = new(x, 5, z);
        return target;
    }

    static void MoveAgents(float seconds, params SteeredAgent[] agents)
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
    public void Angles_and_sides_ignore_the_height()
    {
        Assert.Equal(MathF.PI / 2, new Vector3(0, 7, 3).Angle(), 1e-5f);
        Assert.Equal(new(-2, 0, 1), new Vector3(1, 9, 2).Perp());

        Vector3[] others = [Vector3.UnitZ, -Vector3.UnitZ, Vector3.UnitX];
        Assert.Equal([1, -1, 1], others.Select(other => Vector3.UnitX.Sign(other)));
    }

    [Fact]
    public void Changes_of_a_vector_keep_its_height()
    {
        Vector3 original = new(3, 4, 0);
        Vector3 truncated = original;
        Vector3 rotated = original;
        Vector3 lengthened = original;
        // The length of the vector is 5, although its horizontal part is only 3.
        SteeringUtils.TruncateVector(ref truncated, 4);
        AssertNear(new(4, 4, 0), truncated);

        SteeringUtils.SetVectorAngle(ref rotated, MathF.PI / 2);
        AssertNear(new(0, 4, 5), rotated);

        SteeringUtils.SetVectorMagnitude(ref lengthened, 10);
        AssertNear(new(10, 4, 0), lengthened);
    }

    [Fact]
    public void Arriving_agent_slows_down_before_its_target_and_a_seeking_one_does_not()
    {
        SteeredAgent arrivingAgent = AddAgent(Arrive);
        SteeredAgent seekingAgent = AddAgent(Seek);
        seekingAgent.SeekTarget = AddSpot(6);
        arrivingAgent.SeekTarget = seekingAgent.SeekTarget;

        MoveAgents(1, arrivingAgent, seekingAgent);
        Assert.Equal(2, arrivingAgent.Velocity.Length(), .01f);
        Assert.True(Vector3.Dot(arrivingAgent.Transform.Forward, Vector3.UnitX) > .95f);

        MoveAgents(1.8f, arrivingAgent, seekingAgent);
        Assert.Equal(2, seekingAgent.Velocity.Length(), .01f);
        Assert.True(arrivingAgent.Velocity.Length() < 1.5f);

        MoveAgents(9, arrivingAgent, seekingAgent);
        AssertNear(new(6, 0, 0), arrivingAgent.Transform.Position, tolerance: .1f);

        arrivingAgent.Behavior = None;
        MoveAgents(Time.FrameSeconds, arrivingAgent);
        Assert.Equal(default, arrivingAgent.Velocity);
    }

    [Theory]
    [InlineData(3, true)]
    [InlineData(7, false)]
    public void Agent_flees_only_from_a_close_target(float distance, bool flees)
    {
        var agent = AddAgent(Flee, velocity: new(.1f, 0, 0));
        agent.FleeTarget = AddSpot(distance);
        MoveAgents(.5f, agent);
        Assert.Equal(flees, agent.Velocity.X < 0);
    }

    [Fact]
    public void Agent_flees_from_a_target_at_its_own_position()
    {
        var agent = AddAgent(Flee);
        agent.FleeTarget = AddSpot(0);
        MoveAgents(1, agent);
        Assert.True(agent.Position.Length() > .5f);
    }

    [Theory]
    [InlineData(true, 10, -1.5f)]
    [InlineData(false, -10, 1.5f)]
    public void Agent_bounces_or_wraps_around_at_the_edge(bool bounces, float x, float speed)
    {
        meadow.width = 20;
        var agent = AddAgent(None, 9.99f);
        agent.edgeBehavior = bounces ? AgentBounds.EdgeBehavior.Bounce : AgentBounds.EdgeBehavior.Wrap;

        agent.ResetVelocityAndPosition(new(1.5f, 0, 0), agent.Position);
        SeekNothing(agent);
        Assert.Equal(x, agent.Position.X);
        Assert.Equal(speed, agent.Velocity.X);
        Assert.True(meadow.Contains(new(-10, 50, 0)));
        Assert.False(meadow.Contains(new(10, 0, 0)));

        agent.IgnoreBounds = true;
        agent.Position = new(30, 7, 0);
        SeekNothing(agent);
        Assert.Equal(30, (int)MathF.Round(agent.Position.X));
        Assert.Equal(0, agent.Position.Y);

        // Updates a steered agent once without a steering force.
        static void SeekNothing(SteeredAgent agent)
        {
            World.Step();
            agent.Behavior = Seek;
            agent.SeekTarget = null;
            agent.UpdateBehavior();
        }
    }

    [Fact]
    public void Agent_steers_around_an_obstacle_ahead()
    {
        var agent = AddAgent(Seek, velocity: new(2, 0, 0));
        var rock = new SceneObject(name: "Rock").Add<AgentObstacle>();
        agent.AddObstacles([rock, rock]);
        Assert.Single(agent.obstacles);

        const float RockDistance = 1.5f;
        rock.Transform.Position = new(RockDistance, 9, 1);
        agent.MaxSpeed = 2;
        agent.UpdateBehavior();
        // The agent is pushed away from the rock, and keeps its speed.
        float sidewaysPush = agent.MaxSpeed * (1 - MathF.Pow(RockDistance / agent.AvoidDistance, 2));
        AssertNear(Vector3.Normalize(new(2, 0, -sidewaysPush)) * 2, agent.Velocity);

        agent.RemoveObstacles([rock]);
        Assert.Empty(agent.obstacles);
    }

    [Fact]
    public void Agent_ignores_an_obstacle_behind_it()
    {
        var agent = AddAgent(Seek, velocity: new(2, 0, 0));
        var rock = new SceneObject(name: "Rock").Add<AgentObstacle>();
        rock.Transform.Position = new(-1.5f, 0, 1);
        agent.AddObstacle(rock);
        agent.MaxSpeed = 2;

        agent.UpdateBehavior();

        AssertNear(new(2, 0, 0), agent.Velocity);
    }

    [Fact]
    public void Looping_path_is_followed_repeatedly()
    {
        const int RoundSeconds = 9;
        var agent = AddAgent(FollowPath);
        agent.Path = [AddSpot(5), AddSpot(5, 5), AddSpot(0, 5)];
        // The agent walks to the path, and then once around it.
        MoveAgents(2 + RoundSeconds, agent);
        var visitedPoints = new HashSet<int>();
        for (int second = 0; second < RoundSeconds; second++)
        {
            MoveAgents(1, agent);
            for (int i = 0; i < 3; i++)
            {
                Vector3 point = agent.Path[i].Position with { Y = 0 };
                if (Vector3.Distance(agent.Position, point) < 2) visitedPoints.Add(i);
            }
        }

        Assert.Equal(3, visitedPoints.Count);
    }

    [Fact]
    public void Single_path_ends_at_its_last_point()
    {
        var agent = AddAgent(FollowPath);
        agent.Path = [AddSpot(5), AddSpot(5, 5), AddSpot(0, 5)];
        agent.LoopPath = false;
        MoveAgents(20, agent);
        AssertNear(new(0, 0, 5), agent.Position, tolerance: .2f);
    }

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
