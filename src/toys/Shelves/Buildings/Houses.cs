namespace Toybox.Toys;

// Factory methods for houses and other dwellings, which face the camera.
public partial record Toy
{
    /// <summary>Returns a cottage with shutters and window boxes.</summary>
    public static Toy House(Colour? walls = null, Colour? roof = null, Colour? door = null) =>
        GetOrBuildStatic((walls, roof, door), "House",
            new Cottage(walls ?? Palette.Honey.Mix(Palette.Milk, .5f), roof ?? Palette.Poppy, door ?? Palette.Lagoon).Draw);

    /// <summary>Returns a narrow terraced house.</summary>
    /// <param name="width">Number of windows side by side.</param>
    public static Toy TownHouse(Colour? walls = null, Colour? roof = null, Colour? door = null, int width = 2, int storeys = 2) =>
        GetOrBuildStatic((walls, roof, door, width, storeys), "Town house",
            new TerracedHouse(width, storeys,
                walls ?? Palette.Blossom.Mix(Palette.Milk, .4f), roof ?? Palette.Ocean, door ?? Palette.Poppy).Draw);

    /// <summary>Returns a barn with open doors and a light inside.</summary>
    public static Toy Barn(Colour? walls = null, Colour? trim = null, Colour? roof = null) =>
        GetOrBuild((walls, trim, roof), () =>
            CreateStaticToy("Barn", mesh =>
                mesh.AddBarn(walls ?? Palette.Poppy, trim ?? Palette.Milk, roof ?? Palette.Night.Mix(Palette.Ocean, .3f)))
                .WithLamp(new(0, 2, -3.4f), radius: 2.4f));

    /// <summary>Returns a windmill with turning sails.</summary>
    public static Toy Windmill(Colour? walls = null, Colour? roof = null, Colour? cloth = null) =>
        GetOrBuild((walls, roof, cloth), () =>
            new Windmill(walls ?? Palette.Milk, roof ?? Palette.Poppy, cloth ?? Palette.Straw).CreateToy());

    public static Toy BeachHut(Colour? stripe = null, Colour? roof = null, Colour? door = null) =>
        GetOrBuildStatic((stripe, roof, door), "Beach hut",
            mesh => mesh.AddHut(stripe ?? Palette.Lagoon, roof ?? Palette.Ocean, door ?? Palette.Honey));

    /// <summary>Returns a lighthouse whose lamp glows in the dark.</summary>
    public static Toy Lighthouse(Colour? stripe = null) =>
        GetOrBuild(stripe, () =>
            CreateStaticToy("Lighthouse", mesh => mesh.AddLighthouse(stripe ?? Palette.Poppy))
                .WithLamp(new(0, 8.3f, -1.2f), radius: 3));

    /// <summary>Returns a tree house: a hut between branches, with a deck, a ladder and a swing.</summary>
    public static Toy TreeHouse(Colour? leaves = null, Colour? walls = null, Colour? roof = null) =>
        GetOrBuild((leaves, walls, roof), () =>
            new TreeHouse(leaves ?? Palette.Leaf, walls ?? Palette.Straw.Mix(Palette.Carrot, .25f), roof ?? Palette.Poppy).CreateToy());

    /// <summary>Returns a castle with a drawbridge that opens.</summary>
    public static Toy Castle(Colour? stone = null, Colour? roof = null, Colour? flag = null) =>
        GetOrBuild((stone, roof, flag), () =>
            new Castle(stone ?? Palette.Milk.Mix(Palette.Night, .2f), roof ?? Palette.Ocean, flag ?? Palette.Poppy).CreateToy());

    public static Toy Tent(Colour? cloth = null, Colour? trim = null) =>
        GetOrBuild((cloth, trim), () =>
            CreateStaticToy("Tent", new Tent(cloth ?? Palette.Carrot, trim ?? Palette.Honey).Draw)
                .WithSockets(
                    new Socket(SocketKind.Hold, new(0, .1f, 0), new(0, 90, 0), CustomName: "Bed"),
                    CreateSeatSocket(height: .1f, z: -.6f))
                .WithLamp(new(0, 1.4f, -2.6f), radius: 2));

    public static Toy Igloo() =>
        GetOrBuild(() =>
            CreateStaticToy("Igloo", Scenery.Igloo.Draw)
                .WithLamp(new(0, .8f, -3.7f), radius: 1.6f));
}
