namespace Mobbi.RescueAdventure;

/// <summary>Object that reacts when water hits it or one of its descendants.</summary>
public interface IHitByWaterHandler
{
    void OnHitByWater(WaterSquirter sourceWaterSquirter);
}
