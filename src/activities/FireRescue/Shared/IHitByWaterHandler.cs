namespace Mobbi.FireRescue;

/// <summary>Handles being hit by water.</summary>
public interface IHitByWaterHandler
{
    /// <summary>Called every frame while a water jet hits the object's collider.</summary>
    void HandleHitByWater();
}
