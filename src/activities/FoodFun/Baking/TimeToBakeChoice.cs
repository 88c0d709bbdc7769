namespace Mobbi.FoodFun;

/// <summary>One cake on the wheel, and what it is made of.</summary>
public sealed class TimeToBakeChoice : BakingComponent, IPointerDown
{
    public Texture CakeSprite = null!;

    /// <summary>The finished cake, asleep until the celebration.</summary>
    public SceneObject FinalCake = null!;

    /// <summary>The first is that of the batter.</summary>
    public Colour[] CakeSplatterColours = [];

    public SceneObject[] Ingredients = [];

    public void OnPointerDown(PointerEvent pointer) => Game.cakeSelectionScreen.SetCakeChoice(this);
}
