namespace Mobbi.FoodFun;

/// <summary>Cake on the selection wheel, with the data needed to bake it.</summary>
public sealed class TimeToBakeChoice : BakingComponent, IPointerDown
{
    public Texture CakeSprite = null!;

    /// <summary>Finished cake, which stays inactive until the celebration.</summary>
    public SceneObject FinalCake = null!;

    /// <summary>Colours of the batter splatters. The first is also the colour of the batter.</summary>
    public Colour[] CakeSplatterColours = [];

    /// <summary>Ingredient prefabs for the cake.</summary>
    public SceneObject[] Ingredients = [];

    public void OnPointerDown(PointerEvent pointer) => Game.cakeSelectionScreen.SetCakeChoice(this);
}
