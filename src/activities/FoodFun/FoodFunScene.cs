namespace Mobbi.FoodFun;

/// <summary>The row of the five places. Each brings its own ground, light and camera.</summary>
sealed class FoodFunScene : ActivityScene
{
    protected override void Build() { }
}
