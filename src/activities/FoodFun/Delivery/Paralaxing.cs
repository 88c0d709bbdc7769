namespace Mobbi.FoodFun;

/// <summary>Parallax layer of the street, which scrolls at the cake van's speed.</summary>
public sealed class Paralaxing : ParallaxLayer
{
    public CakeAwayVan cakeAwayVan = null!;

    public override float Speed => cakeAwayVan.VanSpeed;
}
