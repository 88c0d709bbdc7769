using Mobbi;
using Mobbi.Tottle;
using Mobbi.Tottle.AI;

namespace Toybox.Toys.Practices;

/// <summary>Lets figures walk about among each other.</summary>
public static class CrowdSetup
{
    public static void AddSteering(this SceneObject figure, AgentBounds floor) => figure.Add<SteeredAiAgent>(agent =>
    {
        agent.Bounds = floor;
        agent.Mass = 1;
        agent.TurnSpeed = 10;
    });

    /// <summary>Lets a figure step aside when another one comes too near.</summary>
    public static T WithAvoidance<T>(this SceneObject figure, AgentBounds floor) where T : FigureCollisionHandler, new()
    {
        figure.AddSteering(floor);
        figure.Add<PhysicsBody>(static body => body.IsDynamic = body.UsesGravity = false);
        figure.Add<SphereCollider>(static near =>
        {
            near.IsTrigger = true;
            near.Centre = new(0, 1, 0);
            near.Radius = .55f;
        });
        return figure.Add<T>();
    }
}
