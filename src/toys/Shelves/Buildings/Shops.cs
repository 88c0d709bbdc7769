namespace Toybox.Toys;

// Factory methods for shops that display their products.
public partial record Toy
{
    public static Toy Bakery() =>
        GetOrBuild(() =>
            new Shop(
                "Bakery",
                WallColour: Palette.Blossom.Mix(Palette.Milk, .3f),
                StripeColour: Palette.Carrot,
                ShopSigns.DrawBread,
                ShopWares.Loaves).CreateToy());

    public static Toy PizzaShop() =>
        GetOrBuild(() =>
            new Shop(
                "Pizza shop",
                WallColour: Palette.Leaf,
                StripeColour: Palette.Poppy,
                PizzaSign.DrawPizza,
                ShopWares.Pizzas).CreateToy());

    public static Toy Grocer() =>
        GetOrBuild(() =>
            new Shop(
                "Grocer",
                WallColour: Palette.Honey,
                StripeColour: Palette.Leaf,
                ShopSigns.DrawApple,
                ShopWares.Fruit).CreateToy());

    public static Toy CakeShop() =>
        GetOrBuild(() =>
            new Shop(
                "Cake shop",
                WallColour: Palette.Sky,
                StripeColour: Palette.Blossom,
                CakeSign.DrawCake,
                ShopWares.SmallCakes).CreateToy());

    public static Toy PostOffice() =>
        GetOrBuild(() =>
            new Shop(
                "Post office",
                WallColour: Palette.Poppy,
                StripeColour: Palette.Honey,
                ShopSigns.DrawParcel,
                ShopWares.Parcels).CreateToy());

    /// <summary>Returns an ice cream kiosk with a large ice cream cone on its roof.</summary>
    public static Toy Kiosk(Colour? wood = null, Colour? stripe = null) =>
        GetOrBuild((wood, stripe), () =>
            CreateStaticToy("Kiosk", new Kiosk(wood ?? Palette.Sky, stripe ?? Palette.Poppy, ShopSigns.DrawIceCream).Draw)
                .WithSockets(CreateStandSocket(height: 0, z: .2f, name: "Seller")));
}
