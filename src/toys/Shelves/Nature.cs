namespace Toybox.Toys;

// Plants, rocks, water and the sky.
public partial class Toy
{
    /// <summary>Returns a tree with a round crown.</summary>
    /// <param name="fruit">Colour of the fruit, or null for none.</param>
    public static Toy Tree(Colour? leaves = null, Colour? fruit = null) =>
        GetOrBuild((leaves, fruit), () =>
            CreateStaticToy(
                "Tree",
                mesh => mesh.AddRoundTree(leaves ?? Palette.Leaf.Mix(Palette.Lime, .15f), fruit),
                CreateTrunkCollider(radius: .4f, height: 2),
                CollisionShape.Sphere(1.8f, new(0, 3.3f, 0))));

    public static Toy AppleTree() =>
        GetOrBuild(() => Tree(fruit: Palette.Poppy).WithName("Apple tree"));

    public static Toy OrangeTree() =>
        GetOrBuild(() => Tree(Palette.Leaf, Palette.Carrot).WithName("Orange tree"));

    public static Toy CherryTree() =>
        GetOrBuild(() => Tree(Palette.Blossom, Palette.Milk).WithName("Cherry tree"));

    public static Toy AutumnTree() =>
        GetOrBuild(() => Tree(Palette.Carrot.Mix(Palette.Poppy, .2f), Palette.Honey).WithName("Autumn tree"));

    /// <summary>Returns a fir that consists of stacked rings, with the largest at the bottom.</summary>
    public static Toy Fir(Colour? dark = null, Colour? light = null, int rings = 4) =>
        GetOrBuild((dark, light, rings), () =>
            CreateStaticToy(
                "Fir",
                mesh => mesh.AddRingTree(dark ?? Palette.Pine, light ?? Palette.Leaf.Mix(Palette.Lime, .2f), rings),
                CreateTrunkCollider(radius: .9f, height: 4)));

    /// <summary>Returns a poplar: a slim tree, for example for avenues.</summary>
    public static Toy Poplar(Colour? leaves = null) => GetOrBuild(leaves,
        () => CreateStaticToy("Poplar", mesh => mesh.AddEggTree(leaves ?? Palette.Leaf), CreateTrunkCollider(radius: .9f, height: 5)));

    public static Toy BareTree(Colour? bark = null) => GetOrBuild(bark, () => CreateStaticToy("Bare tree",
        mesh => mesh.AddBareTree(bark ?? Palette.Cocoa, snow: false), CreateTrunkCollider(radius: .5f, height: 4)));

    public static Toy Palm(float lean = .8f) => GetOrBuild(lean, () => CreateStaticToy("Palm", mesh => mesh.AddPalm(lean),
        CreateTrunkCollider(radius: .4f, height: 5), CollisionShape.Sphere(1.4f, new(lean, 5, 0))));

    public static Toy Bush(Colour? colour = null, int kind = 0) =>
        GetOrBuildStatic((colour, kind), "Bush", mesh => mesh.AddBush(colour ?? Palette.Leaf, kind));

    public static Toy Flower(Colour? petals = null, Colour? centre = null, float height = .9f) =>
        GetOrBuildStatic((petals, centre, height), "Flower",
            mesh => mesh.AddFlower(petals ?? Palette.Blossom, centre ?? Palette.Honey, height));

    public static Toy Tulip(Colour? petals = null) =>
        GetOrBuildStatic(petals, "Tulip", mesh => mesh.AddTulip(petals ?? Palette.Poppy));

    public static Toy Sunflower(float height = 3) =>
        GetOrBuildStatic(height, "Sunflower", mesh => mesh.AddSunflower(height));

    public static Toy Grass(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Grass", mesh => mesh.AddTuft(colour ?? Palette.Leaf));

    public static Toy PottedPlant(Colour? pot = null) =>
        GetOrBuildStatic(pot, "Potted plant", mesh => mesh.AddPottedPlant(pot ?? Palette.Carrot));

    public static Toy FlowerTub(Colour? wood = null) =>
        GetOrBuildStatic(wood, "Flower tub",
            mesh => mesh.AddFlowerTub(wood ?? Palette.Carrot, Palette.Blossom, Palette.Milk, Palette.Poppy));

    public static Toy Mushroom(Colour? cap = null, Colour? dots = null) =>
        GetOrBuildStatic((cap, dots), "Mushroom", mesh => mesh.AddMushroom(cap ?? Palette.Poppy, dots ?? Palette.Milk));

    /// <summary>Returns a tree stump on which a figure can sit.</summary>
    public static Toy Stump() =>
        GetOrBuild(() =>
            CreateStaticToy("Stump", mesh => mesh.AddStump()).WithSockets(new Socket(SocketKind.Seat, new(0, .84f, 0), new(0, 180, 0))));

    /// <summary>Returns a log along the x axis, on which two figures can sit.</summary>
    public static Toy Log(float length = 3.2f) =>
        GetOrBuild(length, () =>
            CreateStaticToy("Log", mesh => mesh.AddLog(length))
                .WithSockets(
                    new Socket(SocketKind.Seat, new(-.8f, .98f, 0), new(0, 180, 0)),
                    new Socket(SocketKind.Seat, new(.8f, .98f, 0), new(0, 180, 0), CustomName: "Second seat")));

    public static Toy Stone(Colour? colour = null, int kind = 0) =>
        GetOrBuild((colour, kind), () => CreateStaticToy("Stone", mesh =>
        {
            mesh.Paint = (colour ?? Palette.Milk.Mix(Palette.Night, .3f)).WithGloss(.3f);
            mesh.AddStone(kind);
        }));

    public static Toy Boulder(Colour? colour = null, int kind = 0) =>
        GetOrBuildStatic((colour, kind), "Boulder", mesh => mesh.AddBoulder(colour ?? Palette.Milk.Mix(Palette.Night, .38f), kind));

    // Water

    /// <summary>Returns a pond with clear water and a sandy shore.</summary>
    public static Toy Pond(float width = 6, float depth = 2.6f) => GetOrBuild((width, depth), () => new()
    {
        Name = "Pond",
        Model = Model.Create(mesh => mesh.AddPond(width, depth)),
        Pieces = [new(CreateClearWater(Model.Create(mesh => mesh.AddPondSurface(width, depth))), new(0, .16f, 0))],
    });

    /// <summary>Returns a transparent sheet of water.</summary>
    public static Toy Water(float width = 6, float depth = 3, Colour? colour = null) =>
        GetOrBuild((width, depth, colour), () => CreateClearWater(Model.Create(mesh => mesh.AddOvalWater(width, depth)), colour));

    public static Toy Lily(Colour? petals = null) =>
        GetOrBuildStatic(petals, "Lily", mesh => mesh.AddLily(petals ?? Palette.Blossom));

    /// <summary>
    /// Returns a sea wave: a flat board with a wavy upper edge and foam. Several of them, one behind the other, look like the sea.
    /// </summary>
    public static Toy Wave(float width = 30, float height = .7f, Colour? water = null, float phase = 0) =>
        GetOrBuild((width, height, water, phase), () =>
        {
            int crests = (int)(width / 2.4f);
            var waterColour = water ?? Palette.Sky.Mix(Palette.Ocean, .4f);
            var foamColour = Palette.Milk.Mix(Palette.Sky, .2f);
            return new()
            {
                Name = "Wave",
                Model = Model.Create(mesh => mesh.AddWave(width, height, crests, waterColour, foamColour, phase)),
                CollisionShapes = [],
            };
        });

    public static Toy Waterfall(Colour? rock = null) =>
        GetOrBuild(rock, () => Waterfalls.CreateWaterfall(rock ?? Palette.Milk.Mix(Palette.Night, .38f)));

    // Jungle and desert

    public static Toy JungleTree(Colour? leaves = null, Colour? blossom = null) =>
        GetOrBuild((leaves, blossom), () =>
            CreateStaticToy(
                "Jungle tree",
                mesh => mesh.AddJungleTree(leaves ?? Palette.Leaf, blossom ?? Palette.Blossom),
                CreateTrunkCollider(radius: .6f, height: 5),
                CollisionShape.Sphere(1.7f, new(.2f, 5.6f, 0))));

    /// <summary>Returns a liana that hangs down from its origin.</summary>
    public static Toy Liana(float length = 3) =>
        GetOrBuildStatic(length, "Liana", mesh => mesh.AddLiana(default, length));

    public static Toy BroadLeaf(Colour? leaves = null) =>
        GetOrBuildStatic(leaves, "Broad leaf", mesh => mesh.AddBroadLeaf(leaves ?? Palette.Leaf));

    public static Toy Bamboo() =>
        GetOrBuild(() => CreateStaticToy("Bamboo", mesh => mesh.AddBamboo(Palette.Leaf), CreateTrunkCollider(radius: .8f, height: 5)));

    public static Toy Cactus(Colour? blossom = null, int arms = 2) =>
        GetOrBuildStatic((blossom, arms), "Cactus",
            mesh => mesh.AddCactus(Palette.Leaf.Mix(Palette.Lime, .25f), blossom ?? Palette.Blossom, arms));

    public static Toy BallCactus(Colour? blossom = null) =>
        GetOrBuildStatic(blossom, "Ball cactus", mesh => mesh.AddBallCactus(Palette.Leaf, blossom ?? Palette.Poppy));

    public static Toy Mesa(float width = 5, float height = 4.5f) =>
        GetOrBuildStatic((width, height), "Mesa", mesh => mesh.AddMesa(Palette.Carrot.Mix(Palette.Cocoa, .3f), width, height));

    // Snow and ice

    public static Toy SnowFir(int rings = 4) =>
        GetOrBuild(rings, () =>
            CreateStaticToy(
                "Snow fir",
                mesh => mesh.AddSnowFir(Palette.Pine.Mix(Palette.Lagoon, .25f), rings),
                CreateTrunkCollider(radius: .9f, height: 4)));

    public static Toy SnowTree() =>
        GetOrBuild(() =>
            CreateStaticToy("Snow tree", mesh => mesh.AddBareTree(Palette.Cocoa, snow: true), CreateTrunkCollider(radius: .5f, height: 4)));

    public static Toy SnowMound(float width = 3) =>
        GetOrBuildStatic(width, "Snow mound", mesh => mesh.AddSnowMound(width));

    public static Toy Snowman(Colour? scarf = null, Colour? hat = null) =>
        GetOrBuildStatic((scarf, hat), "Snowman", mesh => mesh.AddSnowman(scarf ?? Palette.Poppy, hat ?? Palette.Night));

    public static Toy Iceberg(float size = 1) =>
        GetOrBuild(size, () => new() { Name = "Iceberg", Model = Scenery.Iceberg.CreateModel(size) });

    public static Toy IceFloe(float width = 4) => GetOrBuild(width, () => CreateStaticToy("Ice floe", mesh => mesh.AddIceFloe(width))
        .WithSockets(new Socket(SocketKind.Stand, new(0, .48f, 0), new(0, 180, 0))));

    // Under the sea

    public static Toy SeaGrass(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Sea grass", mesh => mesh.AddSeaGrass(colour ?? Palette.Leaf));

    public static Toy BranchCoral(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Branch coral", mesh => mesh.AddBranchCoral(colour ?? Palette.Poppy));

    public static Toy TubeCoral(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Tube coral", mesh => mesh.AddTubeCoral(colour ?? Palette.Plum));

    public static Toy BrainCoral(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Brain coral", mesh => mesh.AddBrainCoral(colour ?? Palette.Blossom));

    public static Toy Shell(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Shell", mesh => mesh.AddSeashell(colour ?? Palette.Blossom));

    // Mountains and space

    public static Toy Mountain(Colour? rock = null, float width = 8, float height = 7, bool snow = true) =>
        GetOrBuildStatic((rock, width, height, snow), "Mountain",
            mesh => mesh.AddMountain(rock ?? Palette.Lagoon.Mix(Palette.Night, .3f), width, height, snow));

    /// <summary>Returns an island: a flat hill for the background, such as distant land at sea or at the edge of a desert.</summary>
    public static Toy Island(float width = 14, float height = 4, Colour? land = null) =>
        GetOrBuild((width, height, land), () => CreateBackdropToy("Island", mesh =>
            {
                mesh.Paint = (land ?? Palette.Leaf).WithGloss(.15f);
                mesh.AddIsland(width, height);
            }));

    /// <summary>Returns a sand dune with one steep side.</summary>
    public static Toy Dune(float width = 5, Colour? sand = null) =>
        GetOrBuildStatic((width, sand), "Dune", mesh => mesh.AddDune(width, sand ?? Backdrops.Sand(.8f)));

    /// <summary>Returns a volcano that glows in the dark.</summary>
    public static Toy Volcano(Colour? rock = null, float width = 8, float height = 6) =>
        GetOrBuild((rock, width, height), () =>
            CreateStaticToy("Volcano", mesh => mesh.AddVolcano(rock ?? Palette.Cocoa.Mix(Palette.Night, .3f), width, height))
                .WithLamps((new(0, height, -1.5f), 2)));

    public static Toy Crater(Colour? ground = null, float radius = 1.5f) =>
        GetOrBuildStatic((ground, radius), "Crater", mesh => mesh.AddCrater(ground ?? Palette.Milk.Mix(Palette.Night, .3f), radius));

    public static Toy Planet(Colour? colour = null, Colour? secondColour = null, bool hasRing = true) =>
        GetOrBuild((colour, secondColour, hasRing), () =>
            CreateStaticToy(
                "Planet",
                mesh => mesh.AddPlanet(colour ?? Palette.Carrot, secondColour ?? Palette.Honey, hasRing),
                CollisionShape.Sphere(1.6f, new(0, 1.6f, 0))));

    // The sky

    /// <summary>Returns a sun with rotating rays.</summary>
    public static Toy Sun() => GetOrBuild(Heavens.CreateSun);

    public static Toy Moon() => GetOrBuild(Heavens.CreateMoon);

    /// <summary>Returns a cloud. It can have a stick, like the scenery of a toy theatre.</summary>
    public static Toy Cloud(int kind = 0, bool stick = false, Colour? colour = null) =>
        GetOrBuild((kind, stick, colour), () => Heavens.CreateCloud(kind, stick, colour ?? Palette.Milk));

    public static Toy Star(Colour? colour = null, bool face = true) => GetOrBuild((colour, face),
        () => CreateStaticToy("Star", mesh => mesh.AddStar(colour ?? Palette.Honey, face)).WithLamps((new(0, .9f, -.8f), 1.2f)));

    /// <summary>Returns a rainbow. Its colliders follow the arc, so that objects below it can be tapped.</summary>
    public static Toy Rainbow(float radius = 9) => GetOrBuild(radius, () =>
    {
        float middleRadius = radius - 1.26f;
        var directions = Angle.DirectionsBetween(0, 180, steps: 12);
        CollisionShape[] colliders = [.. directions.Select(direction => CollisionShape.Sphere(1.3f, new(direction * middleRadius, 0)))];
        return CreateStaticToy("Rainbow", mesh => mesh.AddRainbow(radius), colliders);
    });

    static Toy CreateClearWater(Model model, Colour? colour = null) => new()
    {
        Name = "Water",
        Model = model,
        Colour = colour ?? Palette.Sky.Mix(Palette.Ocean, .25f),
        Role = RenderRole.Transparent,
        Opacity = .6f,
        CollisionShapes = [],
    };

    static CollisionShape CreateTrunkCollider(float radius, float height) => CollisionShape.Capsule(radius, height, new(0, height / 2, 0));
}
