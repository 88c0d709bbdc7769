namespace Mobbi.FireRescue;

/// <summary>A component that reacts to being hit by water.</summary>
public interface IHitByWaterHandler
{
    /// <summary>Called in every frame in which a water jet hits the collider of the object.</summary>
    void HandleHitByWater();
}
