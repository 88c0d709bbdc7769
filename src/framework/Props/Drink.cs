namespace Mobbi.Props;

/// <summary>Makes a prop a drink.</summary>
public class Drink : Component
{
    /// <summary>First colour of the drops.</summary>
    public RgbaColour color1 = RgbaColour.White;

    /// <summary>Second colour of the drops.</summary>
    public RgbaColour color2 = RgbaColour.Black;

    public int numDrinksRequiredToConsume = 1;

    /// <summary>Force with which the drops fly away.</summary>
    public int slurpForce = 5;

    public int NumDrinksTakenn { get; set; }

    public bool IsConsumed => NumDrinksTakenn >= numDrinksRequiredToConsume;
}
