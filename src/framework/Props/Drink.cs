namespace Mobbi.Props;

/// <summary>Makes a prop drinkable, so that figures can take sips from it.</summary>
public class Drink : Component
{
    /// <summary>
    /// First colour of the drops that splash when a figure takes a sip. Each drop has a random mix of this colour and <see cref="color2"/>.
    /// </summary>
    public RgbaColour color1 = RgbaColour.White;

    /// <summary>Second colour of the drops that splash when a figure takes a sip.</summary>
    public RgbaColour color2 = RgbaColour.Black;

    public int numDrinksRequiredToConsume = 1;

    /// <summary>Multiplier for the speed of the drops that splash when a figure takes a sip.</summary>
    public int slurpForce = 5;

    public int NumDrinksTakenn { get; set; }

    public bool IsConsumed => NumDrinksTakenn >= numDrinksRequiredToConsume;
}
