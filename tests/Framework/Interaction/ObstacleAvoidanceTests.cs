using Mobbi;
using static Mobbi.SteeredAgent.SteeringBehavior;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the obstacle avoidance of a steered agent that moves along the x axis.</summary>
public sealed class ObstacleAvoidanceTests : MeadowTestBase
{
    const float Speed = 2;
    const float RockDistance = 1.5f;

    static readonly Vector3 straightAhead = new(Speed, 0, 0);

    readonly SteeredAgent agent;

    public ObstacleAvoidanceTests()
    {
        agent = AddAgent(Seek, velocity: straightAhead);
        agent.MaxSpeed = Speed;
    }

    [Fact]
    public void Obstacle_is_added_only_once()
    {
        var rock = AddRock(RockDistance);

        agent.AddObstacles([rock, rock]);

        Assert.Equal([rock], agent.obstacles);
    }

    [Fact]
    public void Agent_is_pushed_away_from_an_obstacle_ahead_and_keeps_its_speed()
    {
        agent.AddObstacle(AddRock(RockDistance));

        agent.UpdateBehavior();

        float sidewaysPush = Speed * (1 - MathF.Pow(RockDistance / agent.AvoidDistance, 2));
        AssertNear(Speed * Vector3.Normalize(straightAhead.Add(z: -sidewaysPush)), agent.Velocity);
    }

    [Fact]
    public void Agent_ignores_an_obstacle_behind_it()
    {
        agent.AddObstacle(AddRock(-RockDistance));

        agent.UpdateBehavior();

        AssertNear(straightAhead, agent.Velocity);
    }

    [Fact]
    public void Agent_ignores_a_removed_obstacle()
    {
        var rock = AddRock(RockDistance);
        agent.AddObstacle(rock);

        agent.RemoveObstacles([rock]);
        agent.UpdateBehavior();

        Assert.Empty(agent.obstacles);
        AssertNear(straightAhead, agent.Velocity);
    }

    // Adds a rock that lies a little to the left of the agent's path. Its height does not matter.
    static AgentObstacle AddRock(float x)
    {
        var rock = new SceneObject(name: "Rock").Add<AgentObstacle>();
        rock.Transform.Position = new(x, 9, 1);
        return rock;
    }
}
