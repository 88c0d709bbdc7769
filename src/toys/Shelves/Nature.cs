namespace Toybox.Toys;

// Plants, rocks, water and the sky.
public partial class Toy
{
    /// <summary>Tree with a round crown.</summary>
    /// <param name="fruit">Colour of the fruit, or null for none.</param>
    public static Toy Tree(Colour? leaves = null, Colour? fruit = null) => Once((nameof(Tree), leaves, fruit), () =>
        StaticToy("Tree", mesh => mesh.RoundTree(leaves ?? Palette.Leaf.Mix(Palette.Lime, .15f), fruit), TrunkCollider(.4f, 2),
            CollisionShape.Sphere(1.8f, new(0, 3.3f, 0))));

    public static Toy AppleTree() => Once(nameof(AppleTree), () => Tree(fruit: Palette.Poppy).WithName("Apple tree"));

    public static Toy OrangeTree() => Once(nameof(OrangeTree), () => Tree(Palette.Leaf, Palette.Carrot).WithName("Orange tree"));

    public static Toy CherryTree() => Once(nameof(CherryTree), () => Tree(Palette.Blossom, Palette.Milk).WithName("Cherry tree"));

    public static Toy AutumnTree() => Once(nameof(AutumnTree), () =>
        Tree(Palette.Carrot.Mix(Palette.Poppy, .2f), Palette.Honey).WithName("Autumn tree"));

    /// <summary>Fir that consists of stacked rings, with the largest at the bottom.</summary>
    public static Toy Fir(Colour? dark = null, Colour? light = null, int rings = 4) => Once((nameof(Fir), dark, light, rings), () =>
        StaticToy("Fir", mesh => mesh.RingTree(dark ?? Palette.Pine, light ?? Palette.Leaf.Mix(Palette.Lime, .2f), rings),
            TrunkCollider(.9f, 4)));

    /// <summary>Slim tree, for example for avenues.</summary>
    public static Toy Poplar(Colour? leaves = null) =>
        Once((nameof(Poplar), leaves), () => StaticToy("Poplar", mesh => mesh.EggTree(leaves ?? Palette.Leaf), TrunkCollider(.9f, 5)));

    public static Toy BareTree(Colour? bark = null) => Once((nameof(BareTree), bark), () =>
        StaticToy("Bare tree", mesh => mesh.BareTree(bark ?? Palette.Cocoa, snow: false), TrunkCollider(.5f, 4)));

    public static Toy Palm(float lean = .8f) => Once((nameof(Palm), lean), () =>
        StaticToy("Palm", mesh => mesh.Palm(lean), TrunkCollider(.4f, 5), CollisionShape.Sphere(1.4f, new(lean, 5, 0))));

    public static Toy Bush(Colour? colour = null, int kind = 0) =>
        Once((nameof(Bush), colour, kind), () => StaticToy("Bush", mesh => mesh.Bush(colour ?? Palette.Leaf, kind)));

    public static Toy Flower(Colour? petals = null, Colour? heart = null, float height = .9f) =>
        Once((nameof(Flower), petals, heart, height), () =>
            StaticToy("Flower", mesh => mesh.Flower(petals ?? Palette.Blossom, heart ?? Palette.Honey, height)));

    public static Toy Tulip(Colour? petals = null) =>
        Once((nameof(Tulip), petals), () => StaticToy("Tulip", mesh => mesh.Tulip(petals ?? Palette.Poppy)));

    public static Toy Sunflower(float height = 3) =>
        Once((nameof(Sunflower), height), () => StaticToy("Sunflower", mesh => mesh.Sunflower(height)));

    public static Toy Grass(Colour? colour = null) =>
        Once((nameof(Grass), colour), () => StaticToy("Grass", mesh => mesh.Tuft(colour ?? Palette.Leaf)));

    public static Toy PottedPlant(Colour? pot = null) =>
        Once((nameof(PottedPlant), pot), () => StaticToy("Potted plant", mesh => mesh.PottedPlant(pot ?? Palette.Carrot)));

    public static Toy FlowerTub(Colour? wood = null) => Once((nameof(FlowerTub), wood), () =>
        StaticToy("Flower tub", mesh => mesh.FlowerTub(wood ?? Palette.Carrot, Palette.Blossom, Palette.Milk, Palette.Poppy)));

    public static Toy Mushroom(Colour? hat = null, Colour? dots = null) =>
        Once((nameof(Mushroom), hat, dots), () => StaticToy("Mushroom", mesh => mesh.Mushroom(hat ?? Palette.Poppy, dots ?? Palette.Milk)));

    /// <summary>Tree stump with a seat.</summary>
    public static Toy Stump() => Once(nameof(Stump), () =>
        StaticToy("Stump", mesh => mesh.Stump()).With(new Socket(SocketKind.Seat, new(0, .84f, 0), new(0, 180, 0))));

    /// <summary>Log along the x axis, with two seats.</summary>
    public static Toy Log(float length = 3.2f) => Once((nameof(Log), length), () =>
        StaticToy("Log", mesh => mesh.Log(length))
            .With(new Socket(SocketKind.Seat, new(-.8f, .98f, 0), new(0, 180, 0)),
            new Socket(SocketKind.Seat, new(.8f, .98f, 0), new(0, 180, 0), CustomName: "Second seat")));

    public static Toy Stone(Colour? colour = null, int kind = 0) => Once((nameof(Stone), colour, kind), () =>
        StaticToy("Stone", mesh => { mesh.Paint = (colour ?? Palette.Milk.Mix(Palette.Night, .3f)).Shine(.3f); mesh.Stone(kind); }));

    public static Toy Boulder(Colour? colour = null, int kind = 0) => Once((nameof(Boulder), colour, kind), () =>
        StaticToy("Boulder", mesh => mesh.Boulder(colour ?? Palette.Milk.Mix(Palette.Night, .38f), kind)));

    // Water

    /// <summary>Pond with clear water and a sandy shore.</summary>
    public static Toy Pond(float width = 6, float depth = 2.6f) => Once((nameof(Pond), width, depth), () => new()
    {
        Name = "Pond", Model = Model.Create(mesh => mesh.Pond(width, depth)),
        Pieces = [new(ClearWater(Model.Create(mesh => mesh.PondSurface(width, depth))), new(0, .16f, 0))],
    });

    /// <summary>Transparent sheet of water.</summary>
    public static Toy Water(float width = 6, float depth = 3, Colour? colour = null) =>
        Once((nameof(Water), width, depth, colour), () => ClearWater(Model.Create(mesh => mesh.Water(width, depth)), colour));

    public static Toy Lily(Colour? petals = null) =>
        Once((nameof(Lily), petals), () => StaticToy("Lily", mesh => mesh.Lily(petals ?? Palette.Blossom)));

    /// <summary>Flat board with waves and foam. Several boards behind each other look like the sea.</summary>
    public static Toy Wave(float width = 30, float height = .7f, Colour? water = null, float start = 0) =>
        Once((nameof(Wave), width, height, water, start), () => new()
        {
            Name = "Wave", CollisionShapes = [],
            Model = Model.Create(mesh => mesh.Wave(width, height, (int)(width / 2.4f), water ?? Palette.Sky.Mix(Palette.Ocean, .4f),
                Palette.Milk.Mix(Palette.Sky, .2f), start)),
        });

    public static Toy Waterfall(Colour? rock = null) =>
        Once((nameof(Waterfall), rock), () => Waterfalls.Waterfall(rock ?? Palette.Milk.Mix(Palette.Night, .38f)));

    // Jungle and desert

    public static Toy JungleTree(Colour? leaves = null, Colour? blossom = null) => Once((nameof(JungleTree), leaves, blossom), () =>
        StaticToy("Jungle tree", mesh => mesh.JungleTree(leaves ?? Palette.Leaf, blossom ?? Palette.Blossom), TrunkCollider(.6f, 5),
            CollisionShape.Sphere(1.7f, new(.2f, 5.6f, 0))));

    /// <summary>Liana that hangs down from its origin.</summary>
    public static Toy Liana(float length = 3) =>
        Once((nameof(Liana), length), () => StaticToy("Liana", mesh => mesh.Liana(default, length)));

    public static Toy BroadLeaf(Colour? leaves = null) =>
        Once((nameof(BroadLeaf), leaves), () => StaticToy("Broad leaf", mesh => mesh.BroadLeaf(leaves ?? Palette.Leaf)));

    public static Toy Bamboo() => Once(nameof(Bamboo), () => StaticToy("Bamboo", mesh => mesh.Bamboo(Palette.Leaf), TrunkCollider(.8f, 5)));

    public static Toy Cactus(Colour? blossom = null, int arms = 2) => Once((nameof(Cactus), blossom, arms), () =>
        StaticToy("Cactus", mesh => mesh.Cactus(Palette.Leaf.Mix(Palette.Lime, .25f), blossom ?? Palette.Blossom, arms)));

    public static Toy BallCactus(Colour? blossom = null) => Once((nameof(BallCactus), blossom), () =>
        StaticToy("Ball cactus", mesh => mesh.BallCactus(Palette.Leaf, blossom ?? Palette.Poppy)));

    public static Toy Mesa(float width = 5, float height = 4.5f) => Once((nameof(Mesa), width, height), () =>
        StaticToy("Mesa", mesh => mesh.Mesa(Palette.Carrot.Mix(Palette.Cocoa, .3f), width, height)));

    // Snow and ice

    public static Toy SnowFir(int rings = 4) => Once((nameof(SnowFir), rings), () =>
        StaticToy("Snow fir", mesh => mesh.SnowFir(Palette.Pine.Mix(Palette.Lagoon, .25f), rings), TrunkCollider(.9f, 4)));

    public static Toy SnowTree() => Once(nameof(SnowTree), () =>
        StaticToy("Snow tree", mesh => mesh.BareTree(Palette.Cocoa, snow: true), TrunkCollider(.5f, 4)));

    public static Toy SnowMound(float width = 3) =>
        Once((nameof(SnowMound), width), () => StaticToy("Snow mound", mesh => mesh.SnowMound(width)));

    public static Toy Snowman(Colour? scarf = null, Colour? hat = null) =>
        Once((nameof(Snowman), scarf, hat), () => StaticToy("Snowman", mesh => mesh.Snowman(scarf ?? Palette.Poppy, hat ?? Palette.Night)));

    public static Toy Iceberg(float size = 1) =>
        Once((nameof(Iceberg), size), () => new() { Name = "Iceberg", Model = Grounds.Iceberg(size) });

    public static Toy IceFloe(float width = 4) => Once((nameof(IceFloe), width), () =>
        StaticToy("Ice floe", mesh => mesh.IceFloe(width)).With(new Socket(SocketKind.Stand, new(0, .48f, 0), new(0, 180, 0))));

    // Under the sea

    public static Toy SeaGrass(Colour? colour = null) =>
        Once((nameof(SeaGrass), colour), () => StaticToy("Sea grass", mesh => mesh.SeaGrass(colour ?? Palette.Leaf)));

    public static Toy BranchCoral(Colour? colour = null) =>
        Once((nameof(BranchCoral), colour), () => StaticToy("Branch coral", mesh => mesh.BranchCoral(colour ?? Palette.Poppy)));

    public static Toy TubeCoral(Colour? colour = null) =>
        Once((nameof(TubeCoral), colour), () => StaticToy("Tube coral", mesh => mesh.TubeCoral(colour ?? Palette.Plum)));

    public static Toy BrainCoral(Colour? colour = null) =>
        Once((nameof(BrainCoral), colour), () => StaticToy("Brain coral", mesh => mesh.BrainCoral(colour ?? Palette.Blossom)));

    public static Toy Shell(Colour? colour = null) =>
        Once((nameof(Shell), colour), () => StaticToy("Shell", mesh => mesh.Shell(colour ?? Palette.Blossom)));

    // Mountains and space

    public static Toy Mountain(Colour? rock = null, float width = 8, float height = 7, bool snow = true) =>
        Once((nameof(Mountain), rock, width, height, snow), () =>
            StaticToy("Mountain", mesh => mesh.Mountain(rock ?? Palette.Lagoon.Mix(Palette.Night, .3f), width, height, snow)));

    /// <summary>Flat hill for the background, such as distant land at sea or at the edge of a desert.</summary>
    public static Toy Island(float width = 14, float height = 4, Colour? land = null) => Once((nameof(Island), width, height, land), () =>
        new()
        {
            Name = "Island", Role = RenderRole.Backdrop,
                Model = Model.Create(mesh => { mesh.Paint = (land ?? Palette.Leaf).Shine(.15f); mesh.Island(width, height); }),
        });

    /// <summary>Sand dune with one steep side.</summary>
    public static Toy Dune(float width = 5, Colour? sand = null) =>
        Once((nameof(Dune), width, sand), () => StaticToy("Dune", mesh => mesh.Dune(width, sand ?? Backdrops.Sand(.8f))));

    /// <summary>Volcano that glows in the dark.</summary>
    public static Toy Volcano(Colour? rock = null, float width = 8, float height = 6) => Once((nameof(Volcano), rock, width, height), () =>
        StaticToy("Volcano", mesh => mesh.Volcano(rock ?? Palette.Cocoa.Mix(Palette.Night, .3f), width, height))
            .WithLamps((new(0, height, -1.5f), 2)));

    public static Toy Crater(Colour? ground = null, float radius = 1.5f) => Once((nameof(Crater), ground, radius), () =>
        StaticToy("Crater", mesh => mesh.Crater(ground ?? Palette.Milk.Mix(Palette.Night, .3f), radius)));

    public static Toy Planet(Colour? colour = null, Colour? other = null, bool ring = true) =>
        Once((nameof(Planet), colour, other, ring), () =>
            StaticToy("Planet", mesh => mesh.Planet(colour ?? Palette.Carrot, other ?? Palette.Honey, ring),
                CollisionShape.Sphere(1.6f, new(0, 1.6f, 0))));

    // The sky

    /// <summary>Sun with rotating rays.</summary>
    public static Toy Sun() => Once(nameof(Sun), Heavens.Sun);

    public static Toy Moon() => Once(nameof(Moon), Heavens.Moon);

    /// <summary>Cloud, with or without a stick like the scenery of a toy theatre.</summary>
    public static Toy Cloud(int kind = 0, bool stick = false, Colour? colour = null) =>
        Once((nameof(Cloud), kind, stick, colour), () => Heavens.Cloud(kind, stick, colour ?? Palette.Milk));

    public static Toy Star(Colour? colour = null, bool face = true) => Once((nameof(Star), colour, face), () =>
        StaticToy("Star", mesh => mesh.Star(colour ?? Palette.Honey, face)).WithLamps((new(0, .9f, -.8f), 1.2f)));

    /// <summary>Rainbow. Its colliders follow the arc, so that objects below it can be tapped.</summary>
    public static Toy Rainbow(float radius = 9) => Once((nameof(Rainbow), radius), () =>
        StaticToy("Rainbow", mesh => mesh.Rainbow(radius),
            [.. Angle.DirectionsBetween(0, 180, 12)
            .Select(direction => CollisionShape.Sphere(1.3f, new(direction * (radius - 1.26f), 0)))]));

    static Toy ClearWater(Model model, Colour? colour = null) => new()
    {
        Name = "Water", Model = model, Colour = colour ?? Palette.Sky.Mix(Palette.Ocean, .25f),
        Role = RenderRole.Transparent, Opacity = .6f,
        CollisionShapes = [],
    };

    static CollisionShape TrunkCollider(float radius, float height) => CollisionShape.Capsule(radius, height, new(0, height / 2, 0));
}
