namespace Toybox.Toys.Food;

/// <summary>Pizza topping.</summary>
public enum Topping
{
    Salami, Mushroom, Tomato, Olive, Pepper, Pineapple, Basil, Cheese,
}
