namespace Toybox.Toys.Food;

/// <summary>Shape of a biscuit with icing.</summary>
enum BiscuitShape
{
    Star, Heart, Flower,
}
