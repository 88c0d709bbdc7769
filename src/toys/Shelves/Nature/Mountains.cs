namespace Toybox.Toys;

// Factory methods for mountains, islands, dunes, craters and planets.
public partial record Toy
{
    public static Toy Mountain(Colour? rock = null, float width = 8, float height = 7, bool hasSnow = true) =>
        GetOrBuildStatic((rock, width, height, hasSnow), "Mountain",
            mesh => mesh.AddMountain(rock ?? Palette.Lagoon.Mix(Palette.Night, .3f), width, height, hasSnow));

    /// <summary>Returns a flat island for the background, such as distant land at sea or at the edge of a desert.</summary>
    public static Toy Island(float width = 14, float height = 4, Colour? land = null) =>
        GetOrBuild((width, height, land), () => CreateBackdropToy("Island", mesh =>
            {
                mesh.Paint = (land ?? Palette.Leaf).WithGloss(.15f);
                mesh.AddIsland(width, height);
            }));

    /// <summary>Returns a sand dune with one steep side.</summary>
    public static Toy Dune(float width = 5, Colour? sand = null) =>
        GetOrBuildStatic((width, sand), "Dune", mesh => mesh.AddDune(width, sand ?? GroundColours.MixSand(.8f)));

    /// <summary>Returns a volcano that glows in the dark.</summary>
    public static Toy Volcano(Colour? rock = null, float width = 8, float height = 6) =>
        GetOrBuild((rock, width, height), () =>
            CreateStaticToy("Volcano", mesh => mesh.AddVolcano(rock ?? Palette.Cocoa.Mix(Palette.Night, .3f), width, height))
                .WithLamp(new(0, height, -1.5f), radius: 2));

    public static Toy Crater(Colour? ground = null, float radius = 1.5f) =>
        GetOrBuildStatic((ground, radius), "Crater", mesh => mesh.AddCrater(ground ?? Palette.Milk.Mix(Palette.Night, .3f), radius));

    public static Toy Planet(Colour? colour = null, Colour? stripes = null, bool hasRing = true) =>
        GetOrBuild((colour, stripes, hasRing), () =>
            CreateStaticToy(
                "Planet",
                mesh => mesh.AddPlanet(colour ?? Palette.Carrot, stripes ?? Palette.Honey, hasRing),
                CollisionShape.Sphere(1.6f, new(0, 1.6f, 0))));
}
