namespace Mobbi.Props;

/// <summary>Makes a prop edible, so that figures can take bites out of it.</summary>
public class Food : Component
{
    /// <summary>
    /// First colour of the crumbs that fly when a figure takes a bite. Each crumb has a random mix of this colour and <see cref="color2"/>.
    /// </summary>
    public RgbaColour color1 = RgbaColour.White;

    /// <summary>Second colour of the crumbs that fly when a figure takes a bite.</summary>
    public RgbaColour color2 = RgbaColour.Black;

    public int numBitesRequiredToConsume = 1;

    /// <summary>Multiplier for the speed of the crumbs that fly when a figure takes a bite.</summary>
    public int biteForce = 5;

    public int NumBitesTaken { get; set; }

    public bool IsConsumed => NumBitesTaken >= numBitesRequiredToConsume;
}
