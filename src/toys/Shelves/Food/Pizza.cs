namespace Toybox.Toys;

// Factory methods for pizza, slices and toppings. Six slices cover the dough, which is 1.8 units wide.
public partial record Toy
{
    /// <summary>Returns a whole pizza.</summary>
    /// <param name="topping">Topping of the pizza, or null for a mixture of all toppings.</param>
    public static Toy Pizza(Topping? topping = null) =>
        GetOrBuildStatic(topping, "Pizza", mesh => PizzaModel.Draw(mesh, topping), size: .45f);

    /// <summary>Returns pizza dough on which toppings can be placed, optionally with sauce and cheese.</summary>
    public static Toy PizzaDough(bool sauce = false, bool cheese = false) =>
        GetOrBuild((sauce, cheese), () => FromModel("Pizza dough", Model.Create(mesh => PizzaBase.Draw(mesh, sauce, cheese)), size: .45f)
            .WithSockets(CreateHoldSocket("Top", height: .16f)));

    public static Toy PizzaSlice(Colour? salami = null, int bites = 0) => GetOrBuild((salami, bites),
        () => FromModel("Pizza slice", PizzaSliceModel.Create(salami ?? Palette.Poppy.Mix(Palette.Berry, .35f), bites), size: .45f));

    /// <summary>Returns a single piece of a pizza topping.</summary>
    public static Toy PizzaTopping(Topping topping = Topping.Salami) =>
        GetOrBuildStatic(topping, topping.ToString(), mesh => PizzaToppings.Draw(mesh, topping), size: .45f);
}
