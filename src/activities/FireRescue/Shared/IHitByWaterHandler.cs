namespace Mobbi.FireRescue;

/// <summary>What feels the water of a hose: called in every frame in which a stream lands on its collider.</summary>
public interface IHitByWaterHandler
{
    void HandleHitByWater();
}
