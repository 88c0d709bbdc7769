namespace Toybox.Toys.Food;

/// <summary>Shape of a biscuit with icing.</summary>
public enum BiscuitShape
{
    Star, Heart, Flower,
}
