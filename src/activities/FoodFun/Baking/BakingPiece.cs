namespace Mobbi.FoodFun;

/// <summary>Anything in the baking game that reaches its controller.</summary>
public abstract class BakingPiece : Component
{
    protected const float Unit = TimeToBakeController.Unit;

    protected static TimeToBakeController Game => TimeToBakeController.Instance!;

    /// <summary>Tells the share of some seconds in each frame, as a routine of this piece, and waits for its end.</summary>
    protected Wait Over(float seconds, Action<float> step) => Wait.For(Run(Utils.DoActionForDuration(seconds, step)));
}
