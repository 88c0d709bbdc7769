namespace Mobbi.FireRescue;

/// <summary>Component that reacts when water hits it.</summary>
public interface IHitByWaterHandler
{
    /// <summary>Called in every frame in which a water jet hits the collider of the object.</summary>
    void HandleHitByWater();
}
