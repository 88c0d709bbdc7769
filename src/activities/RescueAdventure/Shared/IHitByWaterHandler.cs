namespace Mobbi.RescueAdventure;

/// <summary>Whoever minds when water hits him, or anything that hangs on him.</summary>
public interface IHitByWaterHandler
{
    void OnHitByWater(WaterSquirter sourceWaterSquirter);
}
