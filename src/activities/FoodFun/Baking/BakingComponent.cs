namespace Mobbi.FoodFun;

/// <summary>Anything in the baking game that reaches its controller.</summary>
public abstract class BakingComponent : Component
{
    protected const float Unit = TimeToBakeController.Unit;

    protected static TimeToBakeController Game => TimeToBakeController.Instance!;
}
