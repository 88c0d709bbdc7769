using Mobbi;
using Mobbi.Tottle;
using Mobbi.Tottle.AI;

namespace Toybox.Framework.Tests;

public sealed class SteeredAgentTests : FigureWalkFixture
{
    const float Speed = 5;
    const float MeadowWidth = 4;

    [Fact]
    public void Seeking_agent_accelerates_gradually_towards_its_target()
    {
        var agent = AddSteeredAgent(AiAgent.SteeringBehavior.Seek, AddSpot(10, 4));
        for (int i = 0; i < 15; i++)
        {
            var oldVelocity = agent.Velocity;
            agent.UpdateBehavior();
            Assert.True(agent.Velocity.Length() <= Speed);
            Assert.True(Vector3.Distance(oldVelocity, agent.Velocity) <= 1.001f);
        }

        Assert.True(Vector3.Distance(new(1, 0, 0), agent.Velocity / Speed) < .05f);
    }

    [Fact]
    public void Arriving_agent_stops_at_its_target()
    {
        var agent = AddSteeredAgent(AiAgent.SteeringBehavior.Arrive, AddSpot(2));
        agent.ResetVelocityAndPosition(new(5, 0, 0), default);

        for (int i = 0; i < 300; i++) agent.UpdateBehavior();

        Assert.Equal(0, Vector3.Distance(agent.SeekTarget!.Position, agent.Position), .025f);
        Assert.Equal(0, agent.Velocity.Length(), .025f);
    }

    [Fact]
    public void Agent_steers_around_an_obstacle_ahead()
    {
        var agent = AddAgentWithTree(treeX: 2);

        agent.UpdateBehavior();

        Assert.True(agent.Velocity.Z < -.3f);
    }

    [Fact]
    public void Agent_ignores_an_obstacle_behind_it()
    {
        var agent = AddAgentWithTree(treeX: -1);

        agent.UpdateBehavior();

        Assert.Equal(new Vector3(Speed, 0, 0), agent.Velocity);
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
    public void Agent_bounces_by_default() =>
        Assert.Equal(AgentBounds.EdgeBehavior.Bounce, AddSteeredAgent(AiAgent.SteeringBehavior.Seek, AddSpot(10)).EdgeBehavior);

    [Fact]
    public void Agent_bounces_off_the_edge_of_its_bounds()
    {
        var agent = AddAgentAtRightEdge(AgentBounds.EdgeBehavior.Bounce);

        agent.UpdateBehavior();

        Assert.Equal(MeadowWidth / 2, agent.Position.X);
        Assert.Equal(-Speed, agent.Velocity.X);
    }

    [Fact]
    public void Agent_outside_its_bounds_does_not_jump_back()
    {
        var agent = AddAgentAtRightEdge(AgentBounds.EdgeBehavior.Bounce);
        agent.ResetVelocityAndPosition(default, new(MeadowWidth, 0, 0));

        agent.UpdateBehavior();

        Assert.Equal(MeadowWidth, agent.Position.X);
    }

    [Fact]
    public void Agent_reappears_at_the_opposite_edge()
    {
        var agent = AddAgentAtRightEdge(AgentBounds.EdgeBehavior.Wrap);

        agent.UpdateBehavior();

        Assert.Equal(-MeadowWidth / 2, agent.Position.X);
        Assert.Equal(Speed, agent.Velocity.X);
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

    SteeredAiAgent AddSteeredAgent(AiAgent.SteeringBehavior behaviour, Transform seekTarget)
    {
        var agent = AddFigure<MobbiTottle>("Leo", typeof(SteeredAiAgent)).Get<SteeredAiAgent>()!;
        agent.Behavior = behaviour;
        agent.SeekTarget = seekTarget;
        return agent;
    }

    // Adds an agent that moves to the right, and a tree almost on its path.
    SteeredAiAgent AddAgentWithTree(float treeX)
    {
        var agent = AddSteeredAgent(AiAgent.SteeringBehavior.Seek, AddSpot(10));
        agent.GroundY = 2;
        agent.ResetVelocityAndPosition(new(Speed, 0, 0), default);
        agent.AddObstacles([AddSpot(treeX, z: .1f).Add<AgentObstacle>(static tree => tree.radius = 1)]);
        return agent;
    }

    // Adds an agent that will leave its bounds in the next step.
    SteeredAiAgent AddAgentAtRightEdge(AgentBounds.EdgeBehavior edgeBehaviour)
    {
        var agent = AddSteeredAgent(AiAgent.SteeringBehavior.Seek, AddSpot(10));
        agent.IgnoreBounds = false;
        agent.Bounds = new SceneObject(name: "Meadow").Add<AgentBounds>(static meadow => meadow.width = MeadowWidth);
        agent.EdgeBehavior = edgeBehaviour;
        agent.ResetVelocityAndPosition(new(Speed, 0, 0), new(MeadowWidth / 2 - .01f, 0, 0));
        return agent;
    }
}
