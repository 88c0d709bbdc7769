namespace Toybox.Toys;

// Factory methods for objects made of snow and ice.
public partial record Toy
{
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
        .WithSockets(CreateStandSocket(height: .48f)));
}
