namespace Mobbi.SoundsOfSummer;

/// <summary>3D models of the pool party. Sizes are in world units.</summary>
static class PoolToys
{
    /// <summary>Height of the electric fan's axis above the ground, in units.</summary>
    public const float FanHeight = 1.7f;

    /// <summary>Pink of the DJ booth and the fan.</summary>
    public static readonly Colour Trim = new(0xFF7FC2);
    static readonly Colour wall = new(0xFFE9D2);

    /// <summary>Creates the model of the pool's left and back edge. The water is at ground level.</summary>
    public static Model CreatePoolEdge(float width, float depth) => Model.Create(mesh =>
    {
        mesh.Paint = wall.WithGloss(.35f);
        mesh.AddBox(0, .05f, depth / 2, new(.5f, .2f, depth + .5f), edgeRadius: .09f);
        mesh.AddBox(width / 2, .05f, depth, new(width, .2f, .5f), edgeRadius: .09f);
    });

    /// <summary>Creates the model of the pool's illuminated floor.</summary>
    public static Model CreatePoolFloor(float width, float depth) => Model.Create(mesh =>
    {
        mesh.Paint = new Colour(0x35C7F2).WithGlow(.55f);
        mesh.AddBox(width / 2, -.02f, depth / 2, new(width, .08f, depth), edgeRadius: .01f, steps: 1);
    });

    /// <summary>Creates the model of a flower's ring of petals around the y-axis.</summary>
    public static Model CreatePetals(Colour colour, float radius, int count, float height) => Model.Create(mesh =>
    {
        mesh.Paint = colour.WithGloss(.4f);
        foreach (var direction in Angle.Directions(count))
        {
            Vector3 centre = new(direction.X * radius * .62f, height, direction.Y * radius * .62f);
            float radiusX = radius * (.2f + .26f * MathF.Abs(direction.X));
            float radiusZ = radius * (.2f + .26f * MathF.Abs(direction.Y));
            mesh.AddSphere(centre, new Vector3(radiusX, .07f, radiusZ), detail: 7);
        }
    });

    public static readonly Model FlowerPot = Model.Create(static mesh =>
    {
        mesh.Paint = new Colour(0xE8744F).WithGloss(.3f);
        mesh.AddRevolved(segments: 28, edgeRadius: .05f, new(0, 0), new(.36f, 0), new(.5f, .62f), new(.56f, .62f), new(.56f, .78f),
            new(.4f, .78f), new(0, .7f));
        // Stem and leaves.
        mesh.Paint = Palette.Leaf.WithGloss(.3f);
        mesh.AddTube(radius: .08f, segments: 8, new(0, .7f, 0), new(.06f, 1.2f, 0), new(0, 1.7f, .05f));
        mesh.ForBothSides(.3f, x => mesh.AddSphere(new(x, 1.05f, 0), new Vector3(.32f, .09f, .16f), detail: 6));
    });

    /// <summary>3D model of the centre of a spinning flower, without its petals.</summary>
    public static readonly Model FlowerCentre = Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Honey.WithGloss(.5f);
        mesh.AddSphere(new(0, .14f, 0), new Vector3(.2f, .13f, .2f), detail: 7);
    });

    /// <summary>3D model of the stand and the cage of an electric fan, without its blades.</summary>
    public static readonly Model FanStand = Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Milk.WithGloss(.5f);
        mesh.AddRevolved(segments: 28, edgeRadius: .05f, new(0, 0), new(.42f, 0), new(.38f, .12f), new(0, .16f));
        mesh.AddTube(radius: .06f, segments: 8, new(0, .1f, 0), new(0, FanHeight, .1f));
        mesh.Paint = Trim.WithGloss(.5f);
        using (mesh.PushTransform(0, FanHeight, .06f)) mesh.AddUprightRing(radius: .66f, thickness: .08f, segments: 32);
    });

    public static readonly Model FanBlades = Model.Create(static mesh =>
    {
        mesh.Paint = Palette.Lagoon.WithGloss(.5f);
        foreach (var direction in Angle.Directions(3))
        {
            Vector3 radii = new(.12f + .2f * MathF.Abs(direction.X), .12f + .2f * MathF.Abs(direction.Y), .05f);
            mesh.AddSphere(new(direction * .32f, 0), radii, detail: 7);
        }
        mesh.Paint = Palette.Honey;
        mesh.AddSphere(default, radius: .12f, detail: 6);
    });

    /// <summary>3D model of a cooler with ice, without its drawer. The drawer opens towards the viewer.</summary>
    public static readonly Model Cooler = Model.Create(static mesh =>
    {
        // Side walls, back wall and bottom.
        mesh.Paint = Palette.Lagoon.WithGloss(.5f);
        mesh.ForBothSides(.6f, x => mesh.AddStandingBox(x, 0, 0, new(.14f, .95f, .9f), edgeRadius: .05f));
        mesh.AddStandingBox(0, 0, .4f, new(1.3f, .95f, .12f), edgeRadius: .05f);
        mesh.AddStandingBox(0, 0, 0, new(1.3f, .16f, .9f), edgeRadius: .05f);
        // Lid.
        mesh.Paint = Palette.Milk.WithGloss(.5f);
        mesh.AddStandingBox(0, .85f, 0, new(1.42f, .16f, 1), edgeRadius: .07f);
    });

    public static readonly Model CoolerDrawer = Model.Create(static mesh =>
    {
        // Front and bottom.
        mesh.Paint = Palette.Sky.WithGloss(.5f);
        mesh.AddStandingBox(0, .2f, -.38f, new(1.04f, .6f, .12f), edgeRadius: .05f);
        mesh.AddStandingBox(0, .2f, 0, new(1.02f, .08f, .7f), edgeRadius: .03f);
        // Handle.
        mesh.Paint = Palette.Milk.WithGloss(.6f);
        mesh.AddBox(0, .56f, -.48f, new(.42f, .1f, .1f), edgeRadius: .04f);
        // Ice cubes.
        mesh.Paint = Palette.Milk.Mix(Palette.Sky, .25f).WithGloss(.9f);
        foreach (var (x, z) in new[] { (-.3f, -.1f), (0f, .08f), (.28f, -.12f) })
            using (mesh.PushTransform(x, .42f, z, yaw: 30 * x)) mesh.AddBox(new(.24f), edgeRadius: .05f);
    });
}
