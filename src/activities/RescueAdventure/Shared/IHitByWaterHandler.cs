namespace Mobbi.RescueAdventure;

/// <summary>Object that reacts to water. Hits on its descendants also count.</summary>
public interface IHitByWaterHandler
{
    void OnHitByWater(WaterSquirter sourceWaterSquirter);
}
