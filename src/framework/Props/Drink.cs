namespace Mobbi.Props;

/// <summary>Makes a prop something to drink.</summary>
public class Drink : Component
{
    /// <summary>What its drops look like.</summary>
    public Tint color1 = Tint.White, color2 = Tint.Black;

    public int numDrinksRequiredToConsume = 1;

    /// <summary>How far the drops fly.</summary>
    public int slurpForce = 5;

    public Tint Color1
    {
        get => color1;
        set => color1 = value;
    }

    public Tint Color2
    {
        get => color2;
        set => color2 = value;
    }

    public int NumDrinksRequiredToConsume
    {
        get => numDrinksRequiredToConsume;
        set => numDrinksRequiredToConsume = value;
    }

    public int SlurpForce
    {
        get => slurpForce;
        set => slurpForce = value;
    }

    public int NumDrinksTakenn { get; set; }

    public bool IsConsumed => NumDrinksTakenn >= numDrinksRequiredToConsume;
}
