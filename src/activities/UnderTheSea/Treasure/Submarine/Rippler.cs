namespace Mobbi.UnderTheSea;

/// <summary>Makes a wave each time its object has moved a certain distance along the water surface.</summary>
public sealed class Rippler : WaterDisturber, ITriggerEnter, ITriggerExit
{
    public float rippleTresholdDistance = 1;
    public float multiplier = 1;

    float prevRipplePos;
    bool isRippling;

    public void OnTriggerEnter(Collider other)
    {
        if (other != triggerCollider) return;
        isRippling = true;
        prevRipplePos = Transform.Position.X;
    }

    public void OnTriggerExit(Collider other)
    {
        if (other == triggerCollider) isRippling = false;
    }

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        float distance = MathF.Abs(Transform.Position.X - prevRipplePos);
        if (!isRippling || distance <= rippleTresholdDistance) return;
        Splash(multiplier, velocity.X);
        prevRipplePos = Transform.Position.X;
    }
}
