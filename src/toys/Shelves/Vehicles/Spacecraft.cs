namespace Toybox.Toys;

// Factory methods for spacecraft and vehicles on other planets.
public partial record Toy
{
    public static Toy Rocket(Colour? body = null, Colour? trim = null) =>
        GetOrBuild((body, trim), () => new Rocket(body ?? Palette.Milk, trim ?? Palette.Poppy).Create());

    public static Toy Shuttle(Colour? trim = null) =>
        GetOrBuild(trim, () => new Shuttle(trim ?? Palette.Ocean).Create());

    /// <summary>Returns a planetary rover with a rotating antenna.</summary>
    public static Toy Rover(Colour? body = null, Colour? trim = null) =>
        GetOrBuild((body, trim), () => new Rover(body ?? Palette.Milk, trim ?? Palette.Carrot).Create());

    public static Toy FlyingSaucer(Colour? body = null, Colour? trim = null) =>
        GetOrBuild((body, trim), () => new FlyingSaucer(body ?? Palette.Lime, trim ?? Palette.Plum).Create());
}
