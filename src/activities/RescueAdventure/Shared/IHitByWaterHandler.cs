namespace Mobbi.RescueAdventure;

/// <summary>An object that reacts to water. Hits on its child objects also count.</summary>
public interface IHitByWaterHandler
{
    void OnHitByWater(WaterSquirter sourceWaterSquirter);
}
