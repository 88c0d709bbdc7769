using Mobbi.VyxWater;

namespace Mobbi.UnderTheSea;

/// <summary>Something that makes waves at the surface, the higher the faster it goes.</summary>
public abstract class WaterDisturber : Component
{
    public ProceduralWater proceduralWater = null!;

    /// <summary>Lies along the surface.</summary>
    public Collider triggerCollider = null!;

    protected Vector3 velocity;

    Vector3 prevPos;

    protected override void OnStarted() => prevPos = Transform.Position;

    protected override void OnPhysicsStep()
    {
        velocity = (Transform.Position - prevPos) / Time.PhysicsStep;
        prevPos = Transform.Position;
    }

    /// <param name="lift">Below 0 it pushes the surface down.</param>
    protected void Splash(float lift, float speed) =>
        proceduralWater.Splash(Transform.Position with { Y = 0 }, new(0, lift * Math.Clamp(MathF.Abs(speed), 5, 10)));
}
