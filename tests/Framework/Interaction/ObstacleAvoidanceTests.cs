using Mobbi;
using static Mobbi.SteeredAgent.SteeringBehavior;

namespace Toybox.Framework.Tests;

public sealed class ObstacleAvoidanceTests : MeadowTestBase
{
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
}
