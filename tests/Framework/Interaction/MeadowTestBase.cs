using Mobbi;

namespace Toybox.Framework.Tests;

/// <summary>Base class for tests of steered agents that move within the bounds of a meadow.</summary>
public abstract class MeadowTestBase
{
    protected readonly AgentBounds meadow;

    protected MeadowTestBase()
    {
        World.Start();
        meadow = new SceneObject(name: "Meadow").Add<AgentBounds>(bounds =>
        {
            bounds.width = 40;
            bounds.depth = 40;
        });
    }

    protected SteeredAgent AddAgent(SteeredAgent.SteeringBehavior behaviour, float x = 0, float z = 0, Vector3 velocity = default)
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

    protected static Transform AddSpot(float x, float z = 0)
    {
        var target = new SceneObject(name: "Spot").Transform;
        target.Position = new(x, 5, z);
        return target;
    }

    protected static void MoveAgents(float seconds, params SteeredAgent[] agents)
    {
        for (float time = 0; time < seconds; time += Time.FrameSeconds)
        {
            World.Step();
            foreach (var agent in agents) agent.UpdateBehavior();
        }
    }

    protected static void AssertNear(Vector3 expected, Vector3 actual, float tolerance = 1e-3f) =>
        Assert.True(Vector3.Distance(expected, actual) < tolerance, $"{actual} is not {expected}");
}
