namespace Mobbi.RescueAdventure;

/// <summary>Implemented by objects that react when water hits them or one of their descendants.</summary>
public interface IHitByWaterHandler
{
    void OnHitByWater(WaterSquirter sourceWaterSquirter);
}
