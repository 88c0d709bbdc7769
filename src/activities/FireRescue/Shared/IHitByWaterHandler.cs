namespace Mobbi.FireRescue;

/// <summary>Interface of components that react when water hits them.</summary>
public interface IHitByWaterHandler
{
    /// <summary>Called in every frame in which a water jet hits the collider of this component's object.</summary>
    void HandleHitByWater();
}
