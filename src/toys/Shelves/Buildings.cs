namespace Toybox.Toys;

// Toy buildings, which face the camera.
public partial class Toy
{
    /// <summary>Returns a barn with open doors and a light inside.</summary>
    public static Toy Barn(Colour? walls = null, Colour? trim = null, Colour? roof = null) =>
        GetOrBuild((walls, trim, roof), () =>
            CreateStaticToy("Barn", mesh =>
                mesh.AddBarn(walls ?? Palette.Poppy, trim ?? Palette.Milk, roof ?? Palette.Night.Mix(Palette.Ocean, .3f)))
                .WithLamps((new(0, 2, -3.4f), 2.4f)));

    /// <summary>Returns a windmill with turning sails.</summary>
    public static Toy Windmill(Colour? walls = null, Colour? roof = null, Colour? cloth = null) => GetOrBuild((walls, roof, cloth),
        () => new Windmill(walls ?? Palette.Milk, roof ?? Palette.Poppy, cloth ?? Palette.Straw).CreateToy());

    /// <summary>Returns a cottage with shutters and window boxes.</summary>
    public static Toy House(Colour? walls = null, Colour? roof = null, Colour? door = null) =>
        GetOrBuildStatic((walls, roof, door), "House",
            new Cottage(walls ?? Palette.Honey.Mix(Palette.Milk, .5f), roof ?? Palette.Poppy, door ?? Palette.Lagoon).Draw);

    /// <summary>Returns a narrow terraced house.</summary>
    /// <param name="width">Number of windows side by side.</param>
    public static Toy TownHouse(Colour? walls = null, Colour? roof = null, Colour? door = null, int width = 2, int storeys = 2) =>
        GetOrBuildStatic((walls, roof, door, width, storeys), "Town house",
            mesh => mesh.AddTownHouse(width, storeys,
                walls ?? Palette.Blossom.Mix(Palette.Milk, .4f), roof ?? Palette.Ocean, door ?? Palette.Poppy));

    public static Toy Bakery() => GetOrBuild(() =>
        new Shop("Bakery", Palette.Blossom.Mix(Palette.Milk, .3f), Palette.Carrot, ShopSigns.DrawBread,
            new Wares(Count: 4, Spacing: 1.05f, DrawLoaf)).CreateToy());

    static void DrawLoaf(MeshBuilder mesh, int i)
    {
        bool isRoundLoaf = i % 2 == 0;
        float browning = .3f + i % 2 * .15f;
        mesh.Paint = Palette.Carrot.Mix(Palette.Cocoa, browning).WithGloss(.5f);
        if (isRoundLoaf) mesh.AddSphere(new(0, .2f, 0), new Vector3(.42f, .26f, .24f), detail: 5);
        else mesh.AddMetaballs([new(-.2f, .14f, 0, .2f), new(.2f, .14f, 0, .2f), new(0, .18f, 0, .24f)], blendDistance: .06f, detail: 6);
    }

    public static Toy PizzaShop() => GetOrBuild(() =>
        new Shop("Pizza shop", Palette.Leaf, Palette.Poppy, PizzaSign.DrawPizza,
            new Wares(Count: 3, Spacing: 1.35f, (mesh, _) => DrawPizzaInWindow(mesh))).CreateToy());

    static void DrawPizzaInWindow(MeshBuilder mesh)
    {
        var crust = Palette.Carrot.Mix(Palette.Cocoa, .25f).WithGloss(.5f);
        var cheese = Palette.Honey;
        var salami = Palette.Poppy;
        mesh.SetPaint(crust)
            .AddRevolved(segments: 20, edgeRadius: .05f, new(0, .03f), new(.5f, .03f), new(.52f, .14f), new(.42f, .12f), new(0, .12f));
        mesh.SetPaint(cheese).AddRevolved(segments: 18, Outline.SmoothOpen(new(.43f, .12f), new(0, .16f)));
        foreach (var direction in Angle.Directions(4))
            mesh.SetPaint(salami).AddSphere(new(direction.X * .23f, .15f, direction.Y * .23f), new Vector3(.09f, .04f, .09f), detail: 3);
    }

    public static Toy Grocer() => GetOrBuild(() => new Shop("Grocer", Palette.Honey, Palette.Leaf, ShopSigns.DrawApple,
        new Wares(Count: 9, Spacing: .48f, DrawFruit)).CreateToy());

    static void DrawFruit(MeshBuilder mesh, int i)
    {
        Colour[] colours = [Palette.Poppy, Palette.Carrot, Palette.Lime, Palette.Honey, Palette.Plum];
        mesh.Paint = colours[i / 2 % colours.Length];
        mesh.AddSphere(new(0, .2f, i % 2 * .1f), radius: .22f, detail: 4);
    }

    public static Toy CakeShop() => GetOrBuild(() => new Shop("Cake shop", Palette.Sky, Palette.Blossom, CakeSign.DrawCake,
        new Wares(Count: 5, Spacing: .85f, DrawSmallCake)).CreateToy());

    static void DrawSmallCake(MeshBuilder mesh, int i)
    {
        var sponge = Palette.Cocoa.Mix(Palette.Straw, .3f).WithGloss(.3f);
        var icing = i % 2 == 0 ? Palette.Blossom : Palette.Milk;
        var cherry = Palette.Poppy;
        mesh.SetPaint(sponge).AddRevolved(segments: 14, edgeRadius: .04f, new(0, 0), new(.2f, 0), new(.27f, .25f), new(0, .25f));
        mesh.SetPaint(icing).AddSphere(new(0, .3f, 0), new Vector3(.28f, .18f, .28f), detail: 4);
        mesh.SetPaint(cherry).AddSphere(new(0, .5f, 0), radius: .08f, detail: 3);
    }

    public static Toy PostOffice() => GetOrBuild(() =>
        new Shop("Post office", Palette.Poppy, Palette.Honey, ShopSigns.DrawParcel,
            new Wares(Count: 4, Spacing: 1.05f, DrawParcelInWindow)).CreateToy());

    static void DrawParcelInWindow(MeshBuilder mesh, int i)
    {
        var paper = Palette.Straw.Mix(Palette.Carrot, .2f + i % 2 * .2f).WithGloss(.3f);
        var ribbon = i % 2 == 0 ? Palette.Ocean : Palette.Leaf;
        mesh.SetPaint(paper).AddStandingBox(new(.6f, .35f + i % 3 * .12f, .45f), edgeRadius: .05f, steps: 1);
        using (mesh.PushTransform(0, .2f, 0))
            mesh.SetPaint(ribbon).AddBox(new(.1f, .42f + i % 3 * .12f, .47f), edgeRadius: .02f, steps: 1);
    }

    /// <summary>Returns a fire station with a roller door that is large enough for all fire engines.</summary>
    public static Toy FireStation() => GetOrBuild(Garages.FireStation.CreateToy);

    public static Toy PoliceStation() => GetOrBuild(Garages.PoliceStation.CreateToy);

    public static Toy Garage(Colour? walls = null, Colour? door = null) =>
        GetOrBuild((walls, door), () => Garages.CreateRepairShop(walls ?? Palette.Carrot, door ?? Palette.Ocean).CreateToy());

    public static Toy Hospital() => GetOrBuild(Scenery.Hospital.CreateToy);

    /// <summary>Returns a school with a bell that rings.</summary>
    public static Toy School(Colour? walls = null) =>
        GetOrBuild(walls, () => new School(walls ?? Palette.Honey).CreateToy());

    /// <summary>Returns a control tower with a rotating antenna. A controller can stand behind the windows.</summary>
    public static Toy AirportTower(Colour? trim = null) =>
        GetOrBuild(trim, () => new AirportTower(trim ?? Palette.Carrot).CreateToy());

    /// <summary>Returns a car wash that cars drive through along the x axis.</summary>
    public static Toy CarWash(Colour? frame = null, Colour? brushes = null) =>
        GetOrBuild((frame, brushes), () => new CarWash(frame ?? Palette.Poppy, brushes ?? Palette.Sky).CreateToy());

    /// <summary>Returns a filling station with a fuel pump and a charging point.</summary>
    public static Toy FillingStation(Colour? roof = null, Colour? pump = null) =>
        GetOrBuild((roof, pump), () => new FillingStation(roof ?? Palette.Poppy, pump ?? Palette.Poppy).CreateToy());

    public static Toy StationHouse(Colour? walls = null, Colour? trim = null, Colour? roof = null) =>
        GetOrBuild((walls, trim, roof), () =>
        {
            // Two separate colliders leave the roof beside the gable free, so that figures who sit there can be tapped.
            var house = CollisionShape.Box(new(13.8f * Grid.PegSpacing, 4, 7 * Grid.PegSpacing), new(0, 2, 0));
            var gable = CollisionShape.Box(new(3.5f, 3, 1.2f), new(0, 5, -3 * Grid.PegSpacing));
            var wallColour = walls ?? Palette.Straw.Mix(Palette.Milk, .5f);
            return CreateStaticToy(
                "Station",
                new StationHouse(wallColour, trim ?? Palette.Milk, roof ?? Palette.Lagoon).Draw,
                house,
                gable);
        });

    /// <summary>Returns an ice cream kiosk with a large ice cream cone on its roof.</summary>
    public static Toy Kiosk(Colour? wood = null, Colour? stripe = null) => GetOrBuild((wood, stripe),
        () => CreateStaticToy("Kiosk", mesh => mesh.AddKiosk(wood ?? Palette.Sky, stripe ?? Palette.Poppy, ShopSigns.DrawIceCream))
        .WithSockets(new Socket(SocketKind.Stand, new(0, 0, .2f), new(0, 180, 0), CustomName: "Seller")));

    public static Toy BeachHut(Colour? stripe = null, Colour? roof = null, Colour? door = null) =>
        GetOrBuildStatic((stripe, roof, door), "Beach hut",
            mesh => mesh.AddHut(stripe ?? Palette.Lagoon, roof ?? Palette.Ocean, door ?? Palette.Honey));

    /// <summary>Returns a lighthouse whose lamp glows in the dark.</summary>
    public static Toy Lighthouse(Colour? stripe = null) => GetOrBuild(stripe,
        () => CreateStaticToy("Lighthouse", mesh => mesh.AddLighthouse(stripe ?? Palette.Poppy)).WithLamps((new(0, 8.3f, -1.2f), 3)));

    /// <summary>Returns a tree house: a hut between branches, with a deck, a ladder and a swing.</summary>
    public static Toy TreeHouse(Colour? leaves = null, Colour? walls = null, Colour? roof = null) =>
        GetOrBuild((leaves, walls, roof), () =>
            new TreeHouse(leaves ?? Palette.Leaf, walls ?? Palette.Straw.Mix(Palette.Carrot, .25f), roof ?? Palette.Poppy).CreateToy());

    /// <summary>Returns a castle with a drawbridge that opens.</summary>
    public static Toy Castle(Colour? stone = null, Colour? roof = null, Colour? flag = null) => GetOrBuild((stone, roof, flag),
        () => new Castle(stone ?? Palette.Milk.Mix(Palette.Night, .2f), roof ?? Palette.Ocean, flag ?? Palette.Poppy).CreateToy());

    public static Toy Tent(Colour? cloth = null, Colour? trim = null) =>
        GetOrBuild((cloth, trim), () =>
            CreateStaticToy("Tent", new Tent(cloth ?? Palette.Carrot, trim ?? Palette.Honey).Draw)
                .WithSockets(
                    new Socket(SocketKind.Hold, new(0, .1f, 0), new(0, 90, 0), CustomName: "Bed"),
                    new Socket(SocketKind.Seat, new(0, .1f, -.6f), new(0, 180, 0)))
                .WithLamps((new(0, 1.4f, -2.6f), 2)));

    public static Toy Igloo() =>
        GetOrBuild(() => CreateStaticToy("Igloo", Scenery.Igloo.Draw).WithLamps((new(0, .8f, -3.7f), 1.6f)));
}
