namespace Toybox.Toys;

// Factory methods for jungle and desert plants.
public partial record Toy
{
    public static Toy JungleTree(Colour? leaves = null, Colour? blossom = null) =>
        GetOrBuild((leaves, blossom), () =>
            CreateStaticToy(
                "Jungle tree",
                mesh => mesh.AddJungleTree(leaves ?? Palette.Leaf, blossom ?? Palette.Blossom),
                CreateTrunkCollider(radius: .6f, height: 5),
                CollisionShape.Sphere(1.7f, new(.2f, 5.6f, 0))));

    /// <summary>Returns a liana, hanging down from its origin.</summary>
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
}
