namespace Toybox.Toys;

// What grows, what lies around, and what hangs in the sky.
public partial class Toy
{
    /// <summary>A round crown; the fruit in it is optional.</summary>
    public static Toy Tree(Colour? leaves = null, Colour? fruit = null) => Once((nameof(Tree), leaves, fruit), () =>
        Still("Tree", b => b.RoundTree(leaves ?? Palette.Leaf.Mix(Palette.Lime, .15f), fruit), Trunk(.4f, 2),
            CollisionShape.Sphere(1.8f, new(0, 3.3f, 0))));

    public static Toy AppleTree() => Once(nameof(AppleTree), () => Tree(fruit: Palette.Poppy).Called("Apple tree"));

    public static Toy OrangeTree() => Once(nameof(OrangeTree), () => Tree(Palette.Leaf, Palette.Carrot).Called("Orange tree"));

    public static Toy CherryTree() => Once(nameof(CherryTree), () => Tree(Palette.Blossom, Palette.Milk).Called("Cherry tree"));

    public static Toy AutumnTree() => Once(nameof(AutumnTree),
        () => Tree(Palette.Carrot.Mix(Palette.Poppy, .2f), Palette.Honey).Called("Autumn tree"));

    /// <summary>Rings on a stick, the largest first.</summary>
    public static Toy Fir(Colour? dark = null, Colour? light = null, int rings = 4) => Once((nameof(Fir), dark, light, rings), () =>
        Still("Fir", b => b.RingTree(dark ?? Palette.Pine, light ?? Palette.Leaf.Mix(Palette.Lime, .2f), rings), Trunk(.9f, 4)));

    /// <summary>Slim, for avenues.</summary>
    public static Toy Poplar(Colour? leaves = null) =>
        Once((nameof(Poplar), leaves), () => Still("Poplar", b => b.EggTree(leaves ?? Palette.Leaf), Trunk(.9f, 5)));

    public static Toy BareTree(Colour? bark = null) =>
        Once((nameof(BareTree), bark), () => Still("Bare tree", b => b.BareTree(bark ?? Palette.Cocoa, snow: false), Trunk(.5f, 4)));

    public static Toy Palm(float lean = .8f) =>
        Once((nameof(Palm), lean), () => Still("Palm", b => b.Palm(lean), Trunk(.4f, 5), CollisionShape.Sphere(1.4f, new(lean, 5, 0))));

    public static Toy Bush(Colour? colour = null, int kind = 0) =>
        Once((nameof(Bush), colour, kind), () => Still("Bush", b => b.Bush(colour ?? Palette.Leaf, kind)));

    public static Toy Flower(Colour? petals = null, Colour? heart = null, float high = .9f) =>
        Once((nameof(Flower), petals, heart, high), () =>
        Still("Flower", b => b.Flower(petals ?? Palette.Blossom, heart ?? Palette.Honey, high)));

    public static Toy Tulip(Colour? petals = null) =>
        Once((nameof(Tulip), petals), () => Still("Tulip", b => b.Tulip(petals ?? Palette.Poppy)));

    public static Toy Sunflower(float high = 3) => Once((nameof(Sunflower), high), () => Still("Sunflower", b => b.Sunflower(high)));

    public static Toy Grass(Colour? colour = null) =>
        Once((nameof(Grass), colour), () => Still("Grass", b => b.Tuft(colour ?? Palette.Leaf)));

    public static Toy PottedPlant(Colour? pot = null) =>
        Once((nameof(PottedPlant), pot), () => Still("Potted plant", b => b.PottedPlant(pot ?? Palette.Carrot)));

    public static Toy FlowerTub(Colour? wood = null) => Once((nameof(FlowerTub), wood), () =>
        Still("Flower tub", b => b.FlowerTub(wood ?? Palette.Carrot, Palette.Blossom, Palette.Milk, Palette.Poppy)));

    public static Toy Mushroom(Colour? hat = null, Colour? dots = null) =>
        Once((nameof(Mushroom), hat, dots), () => Still("Mushroom", b => b.Mushroom(hat ?? Palette.Poppy, dots ?? Palette.Milk)));

    /// <summary>A stump to sit on.</summary>
    public static Toy Stump() => Once(nameof(Stump),
        () => Still("Stump", b => b.Stump()).With(new Socket(SocketKind.Seat, new(0, .84f, 0), new(0, 180, 0))));

    /// <summary>A log for two, along x.</summary>
    public static Toy Log(float length = 3.2f) => Once((nameof(Log), length), () => Still("Log", b => b.Log(length))
        .With(new Socket(SocketKind.Seat, new(-.8f, .98f, 0), new(0, 180, 0)),
            new Socket(SocketKind.Seat, new(.8f, .98f, 0), new(0, 180, 0), CustomName: "Second seat")));

    public static Toy Stone(Colour? colour = null, int kind = 0) => Once((nameof(Stone), colour, kind), () =>
        Still("Stone", b => { b.Paint = (colour ?? Palette.Milk.Mix(Palette.Night, .3f)).Shine(.3f); b.Stone(kind); }));

    public static Toy Boulder(Colour? colour = null, int kind = 0) =>
        Once((nameof(Boulder), colour, kind),
            () => Still("Boulder", b => b.Boulder(colour ?? Palette.Milk.Mix(Palette.Night, .38f), kind)));

    // Water

    /// <summary>Clear water in a ring of sand.</summary>
    public static Toy Pond(float wide = 6, float deep = 2.6f) => Once((nameof(Pond), wide, deep), () => new()
    {
        Name = "Pond", Model = Model.Of(b => b.Pond(wide, deep)),
        Pieces = [new(ClearWater(Model.Of(b => b.PondSurface(wide, deep))), new(0, .16f, 0))],
    });

    /// <summary>A sheet of water to see through.</summary>
    public static Toy Water(float wide = 6, float deep = 3, Colour? colour = null) =>
        Once((nameof(Water), wide, deep, colour), () => ClearWater(Model.Of(b => b.Water(wide, deep)), colour));

    public static Toy Lily(Colour? petals = null) =>
        Once((nameof(Lily), petals), () => Still("Lily", b => b.Lily(petals ?? Palette.Blossom)));

    /// <summary>A row of waves with foam; several, one behind the other, make a sea.</summary>
    public static Toy Wave(float wide = 30, float high = .7f, Colour? water = null, float start = 0) =>
        Once((nameof(Wave), wide, high, water, start), () => new()
    {
        Name = "Wave", CollisionShapes = [],
        Model = Model.Of(b => b.Wave(wide, high, (int)(wide / 2.4f), water ?? Palette.Sky.Mix(Palette.Ocean, .4f),
            Palette.Milk.Mix(Palette.Sky, .2f), start)),
    });

    public static Toy Waterfall(Colour? rock = null) =>
        Once((nameof(Waterfall), rock), () => Waterfalls.Waterfall(rock ?? Palette.Milk.Mix(Palette.Night, .38f)));

    // Jungle and desert

    public static Toy JungleTree(Colour? leaves = null, Colour? blossom = null) => Once((nameof(JungleTree), leaves, blossom), () =>
        Still("Jungle tree", b => b.JungleTree(leaves ?? Palette.Leaf, blossom ?? Palette.Blossom), Trunk(.6f, 5),
            CollisionShape.Sphere(1.7f, new(.2f, 5.6f, 0))));

    /// <summary>Hangs down from where it is put.</summary>
    public static Toy Liana(float length = 3) => Once((nameof(Liana), length), () => Still("Liana", b => b.Liana(default, length)));

    public static Toy BroadLeaf(Colour? leaves = null) =>
        Once((nameof(BroadLeaf), leaves), () => Still("Broad leaf", b => b.BroadLeaf(leaves ?? Palette.Leaf)));

    public static Toy Bamboo() => Once(nameof(Bamboo), () => Still("Bamboo", b => b.Bamboo(Palette.Leaf), Trunk(.8f, 5)));

    public static Toy Cactus(Colour? blossom = null, int arms = 2) =>
        Once((nameof(Cactus), blossom, arms),
            () => Still("Cactus", b => b.Cactus(Palette.Leaf.Mix(Palette.Lime, .25f), blossom ?? Palette.Blossom, arms)));

    public static Toy BallCactus(Colour? blossom = null) =>
        Once((nameof(BallCactus), blossom), () => Still("Ball cactus", b => b.BallCactus(Palette.Leaf, blossom ?? Palette.Poppy)));

    public static Toy Mesa(float wide = 5, float high = 4.5f) =>
        Once((nameof(Mesa), wide, high), () => Still("Mesa", b => b.Mesa(Palette.Carrot.Mix(Palette.Cocoa, .3f), wide, high)));

    // Snow and ice

    public static Toy SnowFir(int rings = 4) =>
        Once((nameof(SnowFir), rings), () => Still("Snow fir", b => b.SnowFir(Palette.Pine.Mix(Palette.Lagoon, .25f), rings),
        Trunk(.9f, 4)));

    public static Toy SnowTree() => Once(nameof(SnowTree), () => Still("Snow tree", b => b.BareTree(Palette.Cocoa, snow: true),
        Trunk(.5f, 4)));

    public static Toy SnowMound(float wide = 3) => Once((nameof(SnowMound), wide), () => Still("Snow mound", b => b.SnowMound(wide)));

    public static Toy Snowman(Colour? scarf = null, Colour? hat = null) =>
        Once((nameof(Snowman), scarf, hat), () => Still("Snowman", b => b.Snowman(scarf ?? Palette.Poppy, hat ?? Palette.Night)));

    public static Toy Iceberg(float size = 1) =>
        Once((nameof(Iceberg), size), () => new() { Name = "Iceberg", Model = Grounds.Iceberg(size) });

    public static Toy IceFloe(float wide = 4) =>
        Once((nameof(IceFloe), wide),
            () => Still("Ice floe", b => b.IceFloe(wide)).With(new Socket(SocketKind.Stand, new(0, .48f, 0), new(0, 180, 0))));

    // Under the sea

    public static Toy SeaGrass(Colour? colour = null) =>
        Once((nameof(SeaGrass), colour), () => Still("Sea grass", b => b.SeaGrass(colour ?? Palette.Leaf)));

    public static Toy BranchCoral(Colour? colour = null) =>
        Once((nameof(BranchCoral), colour), () => Still("Branch coral", b => b.BranchCoral(colour ?? Palette.Poppy)));

    public static Toy TubeCoral(Colour? colour = null) =>
        Once((nameof(TubeCoral), colour), () => Still("Tube coral", b => b.TubeCoral(colour ?? Palette.Plum)));

    public static Toy BrainCoral(Colour? colour = null) =>
        Once((nameof(BrainCoral), colour), () => Still("Brain coral", b => b.BrainCoral(colour ?? Palette.Blossom)));

    public static Toy Shell(Colour? colour = null) =>
        Once((nameof(Shell), colour), () => Still("Shell", b => b.Shell(colour ?? Palette.Blossom)));

    // Mountains and space

    public static Toy Mountain(Colour? rock = null, float wide = 8, float high = 7, bool snow = true) =>
        Once((nameof(Mountain), rock, wide, high, snow), () =>
        Still("Mountain", b => b.Mountain(rock ?? Palette.Lagoon.Mix(Palette.Night, .3f), wide, high, snow)));

    /// <summary>A flat of land in the sea or at the edge of the desert, for the back of a stage.</summary>
    public static Toy Island(float wide = 14, float high = 4, Colour? land = null) => Once((nameof(Island), wide, high, land), () => new()
    {
        Name = "Island", Role = RenderRole.Backdrop,
            Model = Model.Of(b => { b.Paint = (land ?? Palette.Leaf).Shine(.15f); b.Island(wide, high); }),
    });

    /// <summary>A hill of sand, blown to one side.</summary>
    public static Toy Dune(float wide = 5, Colour? sand = null) =>
        Once((nameof(Dune), wide, sand), () => Still("Dune", b => b.Dune(wide, sand ?? Backdrops.Sand(.8f))));

    /// <summary>It glows after dark.</summary>
    public static Toy Volcano(Colour? rock = null, float wide = 8, float high = 6) => Once((nameof(Volcano), rock, wide, high), () =>
        Still("Volcano", b => b.Volcano(rock ?? Palette.Cocoa.Mix(Palette.Night, .3f), wide, high)).Shining((new(0, high, -1.5f), 2)));

    public static Toy Crater(Colour? ground = null, float radius = 1.5f) =>
        Once((nameof(Crater), ground, radius),
            () => Still("Crater", b => b.Crater(ground ?? Palette.Milk.Mix(Palette.Night, .3f), radius)));

    public static Toy Planet(Colour? one = null, Colour? other = null, bool ring = true) => Once((nameof(Planet), one, other, ring), () =>
        Still("Planet", b => b.Planet(one ?? Palette.Carrot, other ?? Palette.Honey, ring), CollisionShape.Sphere(1.6f, new(0, 1.6f, 0))));

    // The sky

    /// <summary>Its rays turn.</summary>
    public static Toy Sun() => Once(nameof(Sun), Heavens.Sun);

    public static Toy Moon() => Once(nameof(Moon), Heavens.Moon);

    /// <summary>On a stick, as in a toy theatre, or free.</summary>
    public static Toy Cloud(int kind = 0, bool stick = false, Colour? colour = null) =>
        Once((nameof(Cloud), kind, stick, colour), () => Heavens.Cloud(kind, stick, colour ?? Palette.Milk));

    public static Toy Star(Colour? colour = null, bool face = true) =>
        Once((nameof(Star), colour, face),
            () => Still("Star", b => b.Star(colour ?? Palette.Honey, face)).Shining((new(0, .9f, -.8f), 1.2f)));

    /// <summary>What is seen below it is not the rainbow, and fingers pass there.</summary>
    public static Toy Rainbow(float radius = 9) => Once((nameof(Rainbow), radius), () => Still("Rainbow", b => b.Rainbow(radius),
        [.. Angle.Fan(0, 180, 12).Select(way => CollisionShape.Sphere(1.3f, new(way * (radius - 1.26f), 0)))]));

    static Toy ClearWater(Model model, Colour? colour = null) => new()
    {
        Name = "Water", Model = model, Colour = colour ?? Palette.Sky.Mix(Palette.Ocean, .25f),
        Role = RenderRole.Transparent, Opacity = .6f,
        CollisionShapes = [],
    };

    static CollisionShape Trunk(float radius, float high) => CollisionShape.Capsule(radius, high, new(0, high / 2, 0));
}
