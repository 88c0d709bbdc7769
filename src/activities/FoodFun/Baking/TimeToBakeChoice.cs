namespace Mobbi.FoodFun;

/// <summary>Component for a cake on the selection wheel, with the data for baking this cake.</summary>
public sealed class TimeToBakeChoice : BakingComponent, IPointerDown
{
    public Texture CakeSprite = null!;

    /// <summary>Finished version of the cake, which is inactive until the celebration.</summary>
    public SceneObject FinalCake = null!;

    /// <summary>Colours of the splatters of batter. The first colour is also used for the batter.</summary>
    public Colour[] CakeSplatterColours = [];

    /// <summary>Prefabs of the cake's ingredients.</summary>
    public SceneObject[] Ingredients = [];

    public void OnPointerDown(PointerEvent pointer) => Game.cakeSelectionScreen.SetCakeChoice(this);
}
