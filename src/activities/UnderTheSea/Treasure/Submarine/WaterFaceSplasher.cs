using Mobbi.VyxWater;

namespace Mobbi.UnderTheSea;

/// <summary>Makes waves where its body comes to the surface, from above or below, and ripples for as long as it skims along.</summary>
public sealed class WaterFaceSplasher : Component, ITriggerEnter, ITriggerExit
{
    public ProceduralWater proceduralWater = null!;
    public Collider triggerCollider = null!;
    public float rippleTresholdDistance = 1;

    Vector3 prevPos, velocity;
    float? prevRipplePos;

    public void OnTriggerEnter(Collider other)
    {
        if (other != triggerCollider) return;
        Splash(velocity.Y < 0 ? -1 : 1, velocity.Y);
    }

    public void OnTriggerExit(Collider other)
    {
        if (other == triggerCollider) prevRipplePos = null;
    }

    protected override void OnPhysicsStep()
    {
        velocity = (Transform.Position - prevPos) / Time.PhysicsStep;
        prevPos = Transform.Position;
        if (prevRipplePos is { } x && MathF.Abs(prevPos.X - x) > rippleTresholdDistance) Splash(1, velocity.X);
    }

    void Splash(float way, float speed)
    {
        proceduralWater.Splash(Transform.Position with { Y = 0 }, new(0, way * Math.Clamp(MathF.Abs(speed), 5, 10)));
        prevRipplePos = Transform.Position.X;
    }
}
