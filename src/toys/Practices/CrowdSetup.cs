using Mobbi;
using Mobbi.Tottle;
using Mobbi.Tottle.AI;

namespace Toybox.Toys.Practices;

/// <summary>Extension methods that make walking figures avoid each other.</summary>
public static class CrowdSetup
{
    /// <summary>Adds a steering agent that moves the figure around obstacles.</summary>
    /// <param name="floor">Area to which the figure is confined, or null for no limits.</param>
    public static SteeredAiAgent AddSteering(this SceneObject figure, AgentBounds? floor = null) => figure.Add<SteeredAiAgent>(agent =>
    {
        agent.Bounds = floor;
        agent.Mass = 1;
        agent.TurnSpeed = 10;
    });

    /// <summary>Makes an idle figure run away when another figure walks into it.</summary>
    public static T AddCollisionAvoidance<T>(this SceneObject figure, AgentBounds floor) where T : FigureCollisionHandler, new()
    {
        figure.AddSteering(floor);
        figure.Add<PhysicsBody>(static body =>
        {
            body.UsesGravity = false;
            body.IsDynamic = false;
        });
        figure.Add<SphereCollider>(static collider =>
        {
            collider.IsTrigger = true;
            collider.Centre = new(0, 1, 0);
            collider.Radius = .55f;
        });
        return figure.Add<T>();
    }
}
