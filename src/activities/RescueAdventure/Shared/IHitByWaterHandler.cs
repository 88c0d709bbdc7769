namespace Mobbi.RescueAdventure;

/// <summary>Interface of objects that react to water. Hits on their descendants also count.</summary>
public interface IHitByWaterHandler
{
    void OnHitByWater(WaterSquirter sourceWaterSquirter);
}
