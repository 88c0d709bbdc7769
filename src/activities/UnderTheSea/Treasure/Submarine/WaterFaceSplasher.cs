namespace Mobbi.UnderTheSea;

/// <summary>Makes a wave when its object breaks through the water surface, from above or below.</summary>
public sealed class WaterFaceSplasher : WaterDisturber, ITriggerEnter
{
    public void OnTriggerEnter(Collider other)
    {
        if (other == triggerCollider) Splash(velocity.Y < 0 ? -1 : 1, velocity.Y);
    }
}
