namespace Mobbi.ConstructionSite;

/// <summary>What stands in the yard. Each wall fills a square pallet, so that a row of them reads as closed.</summary>
static class YardToys
{
    public static Toy Cone(Colour colour) => OnPallet("Cone", b =>
    {
        using (b.At(Vector3.Zero, scale: 1.7f)) b.Put(Toy.TrafficCone(colour).Model!);
    });

    /// <summary>A lit garage under a chequered flag.</summary>
    public static Toy Depot { get; } = SiteModels.Still("Depot", b =>
    {
        b.In(Palette.Leaf).Block(new(2.4f, 1.6f, 1.6f), .15f);
        b.In(Palette.Honey.Bright()).Block(0, 0, -.76f, new(1.6f, 1.25f, .2f), .09f);
        b.In(Palette.Milk).Block(0, 1.55f, 0, new(2.7f, .3f, 1.9f), .12f);
        b.Tube(.07f, 8, new(-.7f, 1.7f, 0), new(-.7f, 3.1f, 0));
        for (int i = 0; i < 12; i++)
            b.In((i % 4 + i / 4) % 2 == 0 ? Palette.Milk : Palette.Poppy).Box(-.5f + i % 4 * .36f, 2.2f + i / 4 * .36f, 0, new(.37f, .37f, .08f), .01f, 1);
    });

    /// <summary>Three lit bays in a frame of warning stripes, behind the vehicles of the choice.</summary>
    public static Picture Garage { get; } = Picture.Svg($"""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 188 76'>
        <rect width='188' height='76' rx='5' fill='#FFC83C'/>
        <path fill='#303E84' d='{string.Concat(Enumerable.Range(0, 15).Select(static i => $"M{5 + 12 * i} 5l4 -5h6l-4 5zM{5 + 12 * i} 76l4 -5h6l-4 5z"))}'/>
        <rect x='2' y='5' width='184' height='66' rx='2' fill='#303E84'/>
        {string.Concat(Enumerable.Range(0, 3).Select(static i => Bay(34 + 60 * i)))}
        </svg>
        """, 1128, 456);

    /// <summary>What lamps throw on the ground.</summary>
    public static Picture Light { get; } = Picture.Svg("""
        <svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 128 128'>
        <radialGradient id='l' gradientUnits='userSpaceOnUse' cx='64' cy='64' r='64'><stop offset='.25' stop-color='#FFF4C0' stop-opacity='.85'/>
        <stop offset='1' stop-color='#FFE08C' stop-opacity='0'/></radialGradient><circle cx='64' cy='64' r='64' fill='url(#l)'/>
        </svg>
        """, 256, 256);

    public static Toy Floodlight { get; } = SiteModels.Still("Floodlight", b =>
    {
        b.In(Palette.Carrot).Block(new(1.5f, .7f, 1.2f), .15f);
        b.In(SiteModels.Steel).Tube(.11f, 8, new(0, .5f, 0), new(0, 4, 0));
        b.Both(.6f, x =>
        {
            b.In(Palette.Carrot).Box(x, 4.1f, 0, new(1.1f, .9f, .5f), .15f);
            b.In(new Colour(0xFFF2C0).Bright()).Box(x, 4.1f, -.2f, new(.85f, .66f, .2f), .09f);
        });
    });

    public static Toy Pipes(Colour colour) => OnPallet("Pipes", b =>
    {
        foreach (var (x, y) in new[] { (-.5f, .48f), (.5f, .48f), (0, 1.3f) })
            using (b.At(new Vector3(x, y, .8f), pitch: -90))
            {
                b.In(colour).Turn(20, .04f, new(.3f, 0), new(.48f, 0), new(.48f, 1.6f), new(.3f, 1.6f), new(.3f, 0));
                b.In(Palette.Night).Coin(.33f, 1.52f);
            }
    });

    public static Toy Bricks(Colour colour) => OnPallet("Bricks", b =>
    {
        for (int i = 0; i < 4; i++)
            using (b.At(new Vector3(i < 2 ? i - .5f : 0, i / 2 * .62f, i < 2 ? 0 : i - 2.5f) * new Vector3(.95f, 1, .95f), i < 2 ? 90 : 0, scale: 1.17f))
                b.In(i < 2 ? colour.Mix(Palette.Night, .25f) : colour).Brick(2, 1, .53f);
    });

    static string Bay(int x) => $"""
        <rect x='{x - 28}' y='8' width='56' height='60' rx='4' fill='#8FBCEC'/>
        <path fill='#C4E0F8' d='M{x - 5} 12h10l21 40h-52z'/>
        <rect x='{x - 28}' y='46' width='56' height='22' rx='3' fill='#EAD8A8'/>
        <rect x='{x - 7}' y='8' width='14' height='4.5' rx='2' fill='#FFFAEE'/>
        """;

    static Toy OnPallet(string name, Action<MeshBuilder> load) => SiteModels.Still(name, b =>
    {
        b.In(new Colour(0x303E84)).Block(new(2.2f, .25f, 3.3f), .09f);
        using (b.At(0, .25f, 0)) load(b);
    });
}
