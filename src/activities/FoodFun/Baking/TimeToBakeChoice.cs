namespace Mobbi.FoodFun;

/// <summary>A cake on the wheel of cakes, with its ingredients.</summary>
public sealed class TimeToBakeChoice : BakingComponent, IPointerDown
{
    public Texture CakeSprite = null!;

    /// <summary>The finished cake, which is inactive until the celebration.</summary>
    public SceneObject FinalCake = null!;

    /// <summary>Colours of the splatters. The first colour is also that of the batter.</summary>
    public Colour[] CakeSplatterColours = [];

    /// <summary>Templates of the ingredients.</summary>
    public SceneObject[] Ingredients = [];

    public void OnPointerDown(PointerEvent pointer) => Game.cakeSelectionScreen.SetCakeChoice(this);
}
