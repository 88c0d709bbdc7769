using Mobbi;
using Mobbi.Tottle;
using Mobbi.Tottle.AI;

namespace Toybox.Framework.Tests;

public sealed class SteeredAgentTests : FigureWalkFixture
{
    SteeredAiAgent AddSteeredAgent(AiAgent.SteeringBehavior behaviour, Transform seekTarget)
    {
        var agent = AddFigure<MobbiTottle>("Leo", typeof(SteeredAiAgent)).Get<SteeredAiAgent>()!;
        agent.Behavior = behaviour;
        agent.SeekTarget = seekTarget;
        return agent;
    }

    [Fact]
    public void Seeking_agent_accelerates_gradually_towards_its_target()
    {
        const float MaxSpeed = 5;
        var agent = AddSteeredAgent(AiAgent.SteeringBehavior.Seek, AddSpot(10, 4));
        for (int i = 0; i < 15; i++)
        {
            var oldVelocity = agent.Velocity;
            agent.UpdateBehavior();
            Assert.True(agent.Velocity.Length() <= MaxSpeed);
            Assert.True(Vector3.Distance(oldVelocity, agent.Velocity) <= 1.001f);
        }

        Assert.True(Vector3.Distance(new(1, 0, 0), agent.Velocity / MaxSpeed) < .05f);
    }

    [Fact]
    public void Arriving_agent_stops_at_its_target()
    {
        var agent = AddSteeredAgent(AiAgent.SteeringBehavior.Arrive, AddSpot(2));
        agent.ResetVelocityAndPosition(new(5, 0, 0), default);

        for (int i = 0; i < 300; i++) agent.UpdateBehavior();

        Assert.Equal(0, Vector3.Distance(agent.SeekTarget!.Position, agent.Position) + agent.Velocity.Length(), .05f);
    }

    [Fact]
    public void Agent_steers_around_an_obstacle_ahead_but_not_around_one_behind()
    {
        var agent = AddSteeredAgent(AiAgent.SteeringBehavior.Seek, AddSpot(10));
        agent.GroundY = 2;
        agent.ResetVelocityAndPosition(new(5, 0, 0), default);
        var tree = AddSpot(-1, z: .1f).Add<AgentObstacle>(tree => tree.radius = 1);
        agent.AddObstacles([tree]);

        agent.UpdateBehavior();
        Assert.Equal(new Vector3(5, 0, 0), agent.Velocity);

        tree.Transform.Position = new(2, 0, .1f);
        agent.UpdateBehavior();
        Assert.True(agent.Velocity.Z < -.3f);
    }

    [Fact]
    public void Obstacle_is_added_only_once()
    {
        var agent = AddSteeredAgent(AiAgent.SteeringBehavior.Seek, AddSpot(10));
        var tree = AddSpot(-1).Add<AgentObstacle>();
        agent.AddObstacles([tree, tree]);
        Assert.Single(agent.obstacles);
    }

    [Fact]
    public void Agent_bounces_or_wraps_around_at_the_edge_of_its_bounds()
    {
        var agent = AddSteeredAgent(AiAgent.SteeringBehavior.Seek, AddSpot(10));
        agent.IgnoreBounds = false;
        agent.Bounds = new SceneObject(name: "Meadow").Add<AgentBounds>(meadow => meadow.width = 4);

        agent.ResetVelocityAndPosition(new(5, 0, 0), new(1.99f, 0, 0));
        agent.UpdateBehavior();
        Assert.Equal(2, agent.Position.X);
        Assert.Equal(-5, agent.Velocity.X);

        agent.EdgeBehavior = AgentBounds.EdgeBehavior.Wrap;
        agent.ResetVelocityAndPosition(new(5, 0, 0), new(1.99f, 0, 0));
        agent.UpdateBehavior();
        Assert.Equal(-2, agent.Position.X);
        Assert.Equal(5, agent.Velocity.X);
    }

    [Fact]
    public void Flock_stays_together()
    {
        List<SteeredAiAgent> flock =
            [.. new[] { -3, 0, 3 }.Select(x => AddFigure<MobbiTottle>($"Sheep {x}", typeof(SteeredAiAgent), x).Get<SteeredAiAgent>()!)];
        foreach (var sheep in flock)
        {
            sheep.Behavior = AiAgent.SteeringBehavior.Flock;
            sheep.MaxSpeed = 2;
            sheep.AddFlockingTargets(flock);
        }
        for (int i = 0; i < 300; i++)
        {
            World.Step();
            foreach (var sheep in flock) sheep.UpdateBehavior();
        }

        Assert.All(flock, sheep => Assert.InRange(flock.Max(other => Vector3.Distance(sheep.Position, other.Position)), .5f, 6.5f));
    }
}
