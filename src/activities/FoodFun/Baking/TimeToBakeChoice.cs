namespace Mobbi.FoodFun;

/// <summary>Cake on the selection wheel, with the data that it needs for the bake.</summary>
public sealed class TimeToBakeChoice : BakingComponent, IPointerDown
{
    public Texture CakeSprite = null!;

    /// <summary>Finished cake, which is inactive until the celebration.</summary>
    public SceneObject FinalCake = null!;

    /// <summary>Colours of the splatters. The first colour is also used for the batter.</summary>
    public Colour[] CakeSplatterColours = [];

    /// <summary>Prefabs of the cake's ingredients.</summary>
    public SceneObject[] Ingredients = [];

    public void OnPointerDown(PointerEvent pointer) => Game.cakeSelectionScreen.SetCakeChoice(this);
}
