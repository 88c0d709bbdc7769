namespace Mobbi.FoodFun;

/// <summary>Layer of the street, which scrolls at the speed of the van.</summary>
public sealed class Paralaxing : ParallaxLayer
{
    public CakeAwayVan cakeAwayVan = null!;

    public override float Speed => cakeAwayVan.VanSpeed;
}
