namespace Mobbi.Props;

/// <summary>Makes a prop drinkable, so that figures can take sips from it.</summary>
public class Drink : Component
{
    /// <summary>First colour of the drops that a sip of the drink emits.</summary>
    public RgbaColour color1 = RgbaColour.White;

    /// <summary>Second colour of the drops that a sip of the drink emits.</summary>
    public RgbaColour color2 = RgbaColour.Black;

    public int numDrinksRequiredToConsume = 1;

    /// <summary>Number of drops that a sip emits.</summary>
    public int slurpForce = 5;

    public int NumDrinksTakenn { get; set; }

    public bool IsConsumed => NumDrinksTakenn >= numDrinksRequiredToConsume;
}
