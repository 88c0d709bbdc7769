namespace Mobbi.FoodFun;

/// <summary>The street, which goes by as fast as the van drives.</summary>
public sealed class Paralaxing : ParallaxLayer
{
    public CakeAwayVan cakeAwayVan = null!;

    public override float Speed => cakeAwayVan.VanSpeed;
}
