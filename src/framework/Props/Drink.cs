namespace Mobbi.Props;

/// <summary>Makes a prop drinkable: figures can take sips from it.</summary>
public class Drink : Component
{
    /// <summary>
    /// First colour of the drops that splash with each sip. The colour of each drop is a random mix of this one and <see cref="color2"/>.
    /// </summary>
    public RgbaColour color1 = RgbaColour.White;

    /// <summary>Second colour of the drops that splash with each sip. See <see cref="color1"/>.</summary>
    public RgbaColour color2 = RgbaColour.Black;

    public int numDrinksRequiredToConsume = 1;

    /// <summary>Speed multiplier for the drops that splash with each sip.</summary>
    public int slurpForce = 5;

    public int NumDrinksTakenn { get; set; }

    public bool IsConsumed => NumDrinksTakenn >= numDrinksRequiredToConsume;
}
