namespace Toybox.Toys;

// Factory methods for objects on a beach.
public partial record Toy
{
    public static Toy SandCastle(Colour? flag = null) =>
        GetOrBuildStatic(flag, "Sand castle", mesh => mesh.AddSandCastle(Palette.Straw.Mix(Palette.Honey, .25f), flag ?? Palette.Poppy));

    public static Toy Parasol(Colour? colour = null, Colour? secondColour = null) =>
        GetOrBuild((colour, secondColour), () =>
            CreateStaticToy(
                "Parasol",
                mesh => mesh.AddParasol(colour ?? Palette.Carrot, secondColour ?? Palette.Milk),
                CollisionShape.Capsule(radius: .2f, height: 3, new(0, 1.5f, 0)),
                CollisionShape.Box(new(3.6f, 1, 3.6f), new(0, 3.3f, 0))));

    public static Toy Bucket(Colour? colour = null, Colour? handle = null) =>
        GetOrBuildStatic((colour, handle), "Bucket", mesh => mesh.AddBucket(colour ?? Palette.Ocean, handle ?? Palette.Milk));

    public static Toy Spade(Colour? blade = null, Colour? handle = null) =>
        GetOrBuildStatic((blade, handle), "Spade", mesh => mesh.AddSpade(blade ?? Palette.Poppy, handle ?? Palette.Honey));

    public static Toy BeachBall(float radius = .9f) =>
        GetOrBuild(radius, () =>
            CreateStaticToy(
                "Beach ball",
                mesh => mesh.AddBeachBall(radius, Palette.Poppy, Palette.Milk, Palette.Honey, Palette.Milk, Palette.Ocean, Palette.Milk),
                CollisionShape.Sphere(radius, new(0, radius, 0))));

    public static Toy Starfish(Colour? colour = null) =>
        GetOrBuildStatic(colour, "Starfish", mesh => mesh.AddStarfish(colour ?? Palette.Carrot));
}
