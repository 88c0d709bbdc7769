namespace Toybox.Toys;

// Factory methods for plants and rocks.
public partial record Toy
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
        GetOrBuild(() =>
            Tree(fruit: Palette.Poppy)
                .WithName("Apple tree"));

    public static Toy OrangeTree() =>
        GetOrBuild(() =>
            Tree(Palette.Leaf, Palette.Carrot)
                .WithName("Orange tree"));

    public static Toy CherryTree() =>
        GetOrBuild(() =>
            Tree(Palette.Blossom, Palette.Milk)
                .WithName("Cherry tree"));

    public static Toy AutumnTree() =>
        GetOrBuild(() =>
            Tree(Palette.Carrot.Mix(Palette.Poppy, .2f), Palette.Honey)
                .WithName("Autumn tree"));

    /// <summary>Returns a fir of stacked rings, with the largest at the bottom.</summary>
    public static Toy Fir(Colour? dark = null, Colour? light = null, int rings = 4) =>
        GetOrBuild((dark, light, rings), () =>
            CreateStaticToy(
                "Fir",
                mesh => mesh.AddRingTree(dark ?? Palette.Pine, light ?? Palette.Leaf.Mix(Palette.Lime, .2f), rings),
                CreateTrunkCollider(radius: .9f, height: 4)));

    /// <summary>Returns a poplar: a slim tree, for example to line an avenue.</summary>
    public static Toy Poplar(Colour? leaves = null) =>
        GetOrBuild(leaves, () =>
            CreateStaticToy("Poplar", mesh => mesh.AddEggTree(leaves ?? Palette.Leaf), CreateTrunkCollider(radius: .9f, height: 5)));

    public static Toy BareTree(Colour? bark = null) =>
        GetOrBuild(bark, () =>
            CreateStaticToy(
                "Bare tree",
                mesh => mesh.AddBareTree(bark ?? Palette.Cocoa, snow: false),
                CreateTrunkCollider(radius: .5f, height: 4)));

    public static Toy Palm(float lean = .8f) =>
        GetOrBuild(lean, () =>
            CreateStaticToy(
                "Palm",
                mesh => mesh.AddPalm(lean),
                CreateTrunkCollider(radius: .4f, height: 5),
                CollisionShape.Sphere(1.4f, new(lean, 5, 0))));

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

    /// <summary>Returns a tree stump that a figure can sit on.</summary>
    public static Toy Stump() =>
        GetOrBuild(() =>
            CreateStaticToy("Stump", mesh => mesh.AddStump())
                .WithSockets(CreateSeatSocket(height: .84f)));

    /// <summary>Returns a log along the x axis, on which two figures can sit.</summary>
    public static Toy Log(float length = 3.2f) =>
        GetOrBuild(length, () =>
            CreateStaticToy("Log", mesh => mesh.AddLog(length))
                .WithSockets(CreateSeatSocket(height: .98f, x: -.8f), CreateSeatSocket(height: .98f, x: .8f, name: "Second seat")));

    public static Toy Stone(Colour? colour = null, int kind = 0) =>
        GetOrBuild((colour, kind), () => CreateStaticToy("Stone", mesh =>
        {
            mesh.Paint = (colour ?? Palette.Milk.Mix(Palette.Night, .3f)).WithGloss(.3f);
            mesh.AddStone(kind);
        }));

    public static Toy Boulder(Colour? colour = null, int kind = 0) =>
        GetOrBuildStatic((colour, kind), "Boulder", mesh => mesh.AddBoulder(colour ?? Palette.Milk.Mix(Palette.Night, .38f), kind));

    static CollisionShape CreateTrunkCollider(float radius, float height) => CollisionShape.Capsule(radius, height, new(0, height / 2, 0));
}
