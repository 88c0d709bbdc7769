namespace Toybox.Toys;

// Factory methods for aircraft.
public partial record Toy
{
    public static Toy Helicopter(Colour? body = null, Colour? trim = null) =>
        GetOrBuild((body, trim), () => new Helicopter(body ?? Palette.Poppy, trim ?? Palette.Milk).Create());

    public static Toy Plane(Colour? body = null, Colour? wings = null) =>
        GetOrBuild((body, wings), () => new PropellerPlane(body ?? Palette.Poppy, wings ?? Palette.Honey).Create());

    public static Toy Airliner(Colour? stripe = null, Colour? tail = null) =>
        GetOrBuild((stripe, tail), () => new Airliner(stripe ?? Palette.Sky, tail ?? Palette.Carrot).Create());

    public static Toy HotAirBalloon(params Colour[] colours) => GetOrBuild(string.Join(' ', colours),
        () => new HotAirBalloon(colours.Length > 0 ? colours : [Palette.Poppy, Palette.Honey, Palette.Sky]).Create());
}
