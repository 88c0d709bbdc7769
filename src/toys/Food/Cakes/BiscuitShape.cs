namespace Toybox.Toys.Food;

/// <summary>Shape of an iced biscuit.</summary>
public enum BiscuitShape
{
    Star, Heart, Flower,
}
