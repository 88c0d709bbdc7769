namespace Mobbi.Props;

/// <summary>Makes a prop edible: figures can take bites out of it.</summary>
public class Food : Component
{
    /// <summary>
    /// First colour of the crumbs that fly with each bite. The colour of each crumb is a random mix of this one and <see cref="color2"/>.
    /// </summary>
    public RgbaColour color1 = RgbaColour.White;

    /// <summary>Second colour of the crumbs that fly with each bite. See <see cref="color1"/>.</summary>
    public RgbaColour color2 = RgbaColour.Black;

    public int numBitesRequiredToConsume = 1;

    /// <summary>Speed multiplier for the crumbs that fly with each bite.</summary>
    public int biteForce = 5;

    public int NumBitesTaken { get; set; }

    public bool IsConsumed => NumBitesTaken >= numBitesRequiredToConsume;
}
