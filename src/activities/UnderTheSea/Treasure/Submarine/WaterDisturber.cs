using Mobbi.VyxWater;

namespace Mobbi.UnderTheSea;

/// <summary>
/// Base class for components that make waves as their object moves through the water surface. The faster the object, the larger the waves.
/// </summary>
public abstract class WaterDisturber : Component
{
    public ProceduralWater proceduralWater = null!;

    /// <summary>Trigger collider at the water surface.</summary>
    public Collider triggerCollider = null!;

    protected Vector3 velocity;

    Vector3 prevPos;

    protected override void OnStarted() => prevPos = Transform.Position;

    protected override void OnPhysicsStep()
    {
        velocity = (Transform.Position - prevPos) / Time.PhysicsStep;
        prevPos = Transform.Position;
    }

    /// <summary>Makes a wave in the water surface at the object's horizontal position.</summary>
    /// <param name="lift">Height multiplier for the wave. Negative values push the surface down.</param>
    /// <param name="speed">Speed of the object, in units per second.</param>
    protected void Splash(float lift, float speed) =>
        proceduralWater.Splash(Transform.Position with { Y = 0 }, new(0, lift * Math.Clamp(MathF.Abs(speed), 5, 10)));
}
