using Mobbi.Props;

namespace Mobbi.TrainSetGo;

/// <summary>Shows how much of some food is left.</summary>
public class Bitten : Component
{
    public Food food = null!;

    /// <summary>Whole, after one bite, after two …</summary>
    public SceneObject[] looks = [];

    protected override void OnUpdate()
    {
        for (int i = 0; i < looks.Length; i++) looks[i].IsActive = i == Math.Min(food.NumBitesTaken, looks.Length - 1);
    }
}
