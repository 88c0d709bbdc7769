namespace Mobbi.TrainSetGo;

/// <summary>The arch over the rails where the cloths hang, and its signal. It spans along x.</summary>
static class WashGate
{
    /// <summary>From its middle to each post, and up to the bar for the cloths.</summary>
    public const float Half = 2.9f, High = 6.3f;

    public static readonly Toy Arch = new()
    {
        Name = "Wash gate", Solids = [],
        Model = Model.Of(b =>
        {
            b.Both(Half, x =>
            {
                b.In(Palette.Milk).Block(x, 0, 0, new(1, .5f, 1), .15f);
                b.In(Palette.Honey).Block(x, .4f, 0, new(.62f, High, .62f), .2f);
            });
            b.In(Palette.Honey).Block(0, High - .1f, 0, new(2 * Half + .8f, .75f, .8f), .25f);
        }),
    };

    /// <summary>It hangs on a wall. Its lamps are pictures, to be put at <see cref="Lamps"/>.</summary>
    public static readonly Toy Signal = new()
    {
        Name = "Signal", Solids = [Solid.Box(new(1.8f, 2.6f, .8f), default)],
        Model = Model.Of(b => b.In(WashHall.Pale).Box(new(1.25f, 2.15f, .6f), .3f, 3)),
    };

    public static readonly Vector3 Lamps = new(0, 0, -.32f);

    public static readonly Picture Red = Showing("#ff4a3d", "#27564a", 52), Green = Showing("#63304a", "#5df06a", 140);

    static Picture Showing(string upper, string lower, int gleamAt) => Picture.Svg($"""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 104 192">
          <rect width="104" height="192" rx="46" fill="#25305c"/>
          <circle cx="52" cy="52" r="38" fill="{upper}"/><circle cx="52" cy="140" r="38" fill="{lower}"/>
          <ellipse cx="40" cy="{gleamAt - 15}" rx="13" ry="9" fill="#fff" opacity=".75"/>
        </svg>
        """, 104, 192);
}
