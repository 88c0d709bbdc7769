namespace Mobbi.Props;

/// <summary>Makes a prop edible, so that figures can take bites out of it.</summary>
public class Food : Component
{
    /// <summary>First colour of the crumbs that a bite of the food emits.</summary>
    public RgbaColour color1 = RgbaColour.White;

    /// <summary>Second colour of the crumbs that a bite of the food emits.</summary>
    public RgbaColour color2 = RgbaColour.Black;

    public int numBitesRequiredToConsume = 1;

    /// <summary>Number of crumbs that a bite emits.</summary>
    public int biteForce = 5;

    public int NumBitesTaken { get; set; }

    public bool IsConsumed => NumBitesTaken >= numBitesRequiredToConsume;
}
