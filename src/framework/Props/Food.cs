namespace Mobbi.Props;

/// <summary>Makes a prop edible.</summary>
public class Food : Component
{
    /// <summary>First colour of the crumbs.</summary>
    public RgbaColour color1 = RgbaColour.White;

    /// <summary>Second colour of the crumbs.</summary>
    public RgbaColour color2 = RgbaColour.Black;

    public int numBitesRequiredToConsume = 1;

    /// <summary>Force with which the crumbs fly away.</summary>
    public int biteForce = 5;

    public int NumBitesTaken { get; set; }

    public bool IsConsumed => NumBitesTaken >= numBitesRequiredToConsume;
}
