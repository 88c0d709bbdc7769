namespace Mobbi.Props;

/// <summary>Makes a prop something to drink.</summary>
public class Drink : Component
{
    /// <summary>What its drops look like.⧉2</summary>
    public Tint color1 = Tint.White;
    public Tint color2 = Tint.Black;

    public int numDrinksRequiredToConsume = 1;

    /// <summary>How far the drops fly.</summary>
    public int slurpForce = 5;

    public int NumDrinksTakenn { get; set; }

    public bool IsConsumed => NumDrinksTakenn >= numDrinksRequiredToConsume;
}
