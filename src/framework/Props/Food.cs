namespace Mobbi.Props;

/// <summary>Makes a prop something to eat.</summary>
public class Food : Component
{
    /// <summary>What its crumbs look like.⧉2</summary>
    public Tint color1 = Tint.White;
    public Tint color2 = Tint.Black;

    public int numBitesRequiredToConsume = 1;

    /// <summary>How far the crumbs fly.</summary>
    public int biteForce = 5;

    public int NumBitesTaken { get; set; }

    public bool IsConsumed => NumBitesTaken >= numBitesRequiredToConsume;
}
