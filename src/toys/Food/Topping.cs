namespace Toybox.Toys.Food;

/// <summary>What may lie on a pizza.</summary>
public enum Topping
{
    Salami, Mushroom, Tomato, Olive, Pepper, Pineapple, Basil, Cheese,
}
