namespace Mobbi.UnderTheSea;

/// <summary>Lifts the surface at even distances for as long as its body skims along it.</summary>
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
        if (!isRippling || MathF.Abs(Transform.Position.X - prevRipplePos) <= rippleTresholdDistance) return;
        Splash(multiplier, velocity.X);
        prevRipplePos = Transform.Position.X;
    }
}
