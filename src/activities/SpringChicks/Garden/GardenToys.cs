namespace Mobbi.SpringToLife;

/// <summary>Models and effects for the garden. Each flower consists of four parts.</summary>
static class GardenToys
{
    /// <summary>Offset from the origin of each part of a flower to the origin of the part above it.</summary>
    public static readonly Vector3[] Steps = [new(0, .5f, 0), new(.22f, 2, 0), new(-.22f, 1.75f, 0)];

    static readonly Colour fresh = Palette.Lime.Mix(Palette.Leaf, .35f);

    /// <summary>Model of the lowest part of a flower: two thick leaves that stick out of the earth.</summary>
    public static readonly Model Sprout = Model.Create(static mesh =>
    {
        mesh.SetPaint(fresh.WithGloss(.5f));
        foreach (float side in stackalloc[] { -1f, 1 })
            using (mesh.PushTransform(new Vector3(.2f * side, .1f, -.1f), yaw: side * 12, roll: -42 * side)) AddLeaf(mesh, 1.5f, .5f);
        mesh.AddSphere(new(0, .3f, 0), new Vector3(.32f, .42f, .32f), detail: 6);
    });

    public static readonly Model LowStem = CreateStem(Steps[1], leafAt: .55f, side: 1);
    public static readonly Model HighStem = CreateStem(Steps[2], leafAt: .45f, side: -1);

    // Models of blossoms with a face, about three units wide.
    public static readonly Model Daisy = CreateFlower(Palette.Poppy, Palette.Honey, 9, .95f, 1.55f);
    public static readonly Model Daffodil = CreateFlower(Palette.Honey, Palette.Carrot, 6, .7f, 1.65f);
    public static readonly Model Violet = CreateFlower(new(0x4F8DEB), Palette.Milk, 5, .8f, 1.6f);
    public static readonly Model Rose = CreateFlower(new(0xF06AA6), Palette.Straw, 7, 1.05f, 1.5f);

    /// <summary>Model of loose earth around a flower.</summary>
    public static readonly Model Soil = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Cocoa.Mix(Palette.Night, .15f).WithGloss(.05f)).AddSphere(default, new Vector3(1.05f, .2f, .75f), detail: 7);
        foreach (var direction in Angle.Directions(7, from: 20))
            mesh.AddSphere(new(direction.X * .95f, .05f, direction.Y * .65f), new Vector3(.2f, .14f, .17f), detail: 3);
    });

    public static Model Ice(float width, float depth) => Model.Create(mesh =>
    {
        mesh.SetPaint(new Colour(0xDDF1FF).WithGloss(.95f));
        using (mesh.PushScale(y: 1.6f)) mesh.AddPondSurface(width, depth);
    });

    /// <summary>Creates the model of star-shaped frost crystals on the ice.</summary>
    public static Model CreateFrost(float width, float depth) => Model.Create(mesh =>
    {
        mesh.SetPaint(Palette.Milk.WithGloss(.4f));
        foreach (var (i, direction) in Angle.Directions(5, from: 24).Index())
            using (mesh.PushTransform(new Vector3(direction.X * width * .29f, .02f, direction.Y * depth * .27f), yaw: i * 31, pitch: 90))
                for (int ray = 0; ray < 3; ray++)
                    using (mesh.PushTransform(Vector3.Zero, roll: ray * 60))
                        mesh.AddBox(new(1.15f - i % 2 * .3f, .1f, .05f), .02f, steps: 1);
    });

    /// <summary>Model of a butterfly whose wings seem to flap when the particle rotates.</summary>
    public static readonly Model Butterfly = Model.Create(static mesh =>
    {
        mesh.SetPaint(Paint.Tinted.WithGloss(.3f));
        foreach (float side in stackalloc[] { -1f, 1 })
            using (mesh.PushTransform(new Vector3(0, 0, 0), yaw: 28 * side))
            {
                mesh.AddSphere(new(.34f * side, .2f, 0), new Vector3(.34f, .32f, .05f), detail: 4);
                mesh.AddSphere(new(.26f * side, -.22f, 0), new Vector3(.24f, .24f, .05f), detail: 4);
            }
        mesh.SetPaint(Palette.Night).AddSphere(default, new Vector3(.07f, .36f, .08f), detail: 3);
    });

    public static readonly ParticleEffect Butterflies = new("Butterflies", static system =>
    {
        system.Model = Butterfly;
        system.StartColours = [Palette.Honey, Palette.Blossom, Palette.Sky, Palette.Milk];
        system.PlaysOnStart = false;
        system.Rate = 1.2f;
        system.Shape = EmissionShape.Box(new(20, 5, 2));
        system.Lifetime = (6, 9);
        system.Speed = (.2f, .5f);
        system.Size = (.55f, .8f);
        system.Wander = 1.5f;
        system.StartRotation = (-25, 25);
        system.SizeOverLife = KeyframeCurve.Linear((0, 0), (.08f, 1), (.9f, 1), (1, 0));
    });

    public static ParticleEffect Pollen(Colour colour, int count) => new("Pollen", system =>
    {
        ParticleEffect.Stars.Configure(system);
        system.Model = ParticleArt.Puff;
        system.StartColours = [Palette.Honey, colour, Palette.Milk];
        system.Bursts.Clear();
        system.Bursts.Add(new(0, count));
        system.Size = (.18f, .36f);
        system.Speed = (2.5f, 5);
        system.Gravity = 1.5f;
    });

    public static readonly ParticleEffect Spores = new("Spores", static system =>
    {
        ParticleEffect.Smoke.Configure(system);
        system.Loops = false;
        system.PlaysOnStart = false;
        system.Rate = 0;
        system.Duration = 1;
        system.Bursts.Add(new(0, 9));
        system.Shape = EmissionShape.Cone(50, radius: .3f);
        system.Size = (.2f, .42f);
        system.StartColours = [Palette.Blossom, Palette.Milk, Palette.Honey];
    });

    // Adds a leaf that extends along the y axis.
    static void AddLeaf(MeshBuilder mesh, float length, float width) =>
        mesh.AddSphere(new(0, length / 2, 0), new Vector3(width / 2, length / 2, .12f), detail: 7);

    /// <summary>Creates the model of a stem with a leaf.</summary>
    /// <param name="leafAt">Height of the leaf, as a fraction of the stem's height.</param>
    /// <param name="side">-1 for a leaf on the left, 1 for a leaf on the right.</param>
    static Model CreateStem(Vector3 to, float leafAt, float side) => Model.Create(mesh =>
    {
        mesh.SetPaint(fresh.Mix(Palette.Leaf, .3f).WithGloss(.4f)).AddTube(.15f, 10, default, new(to.X * 1.6f, to.Y * .5f, 0), to);
        mesh.SetPaint(fresh.WithGloss(.5f));
        using (mesh.PushTransform(new Vector3(to.X * 1.3f, to.Y * leafAt, -.05f), yaw: 15 * side, roll: -58 * side))
            AddLeaf(mesh, 1.55f, .62f);
        mesh.AddSphere(to, .2f, detail: 5);
    });

    /// <summary>Creates the model of a blossom with a face.</summary>
    /// <param name="inner">Radius between the petals.</param>
    /// <param name="outer">Radius at the tips of the petals.</param>
    static Model CreateFlower(Colour petals, Colour heart, int count, float inner, float outer) => Model.Create(mesh =>
    {
        using var _ = mesh.PushTransform(0, outer * .8f, 0);
        mesh.SetPaint(petals.Mix(Palette.Night, .12f).WithGloss(.4f));
        using (mesh.PushTransform(new Vector3(0, 0, .16f), roll: 180f / count))
            mesh.AddExtruded(Toybox.Toys.Scenery.Garden.CreatePetals(mesh, count, inner * .95f, outer * .98f), .16f, .07f);
        mesh.SetPaint(petals.WithGloss(.5f)).AddExtruded(Toybox.Toys.Scenery.Garden.CreatePetals(mesh, count, inner, outer), .24f, .11f);
        mesh.SetPaint(heart.WithGloss(.4f)).AddSphere(new(0, 0, -.1f), new Vector3(.74f, .74f, .3f), detail: 9);
        mesh.SetPaint(Palette.Night)
            .ForBothSides(.25f, x => mesh.AddSphere(new(x, .14f, -.37f), new Vector3(.085f, .13f, .05f), detail: 5));
        mesh.AddTube(.045f, 6, [.. Angle.DirectionsBetween(208, 332, 8)
            .Select(static direction => new Vector3(direction.X * .3f, .02f + direction.Y * .3f, -.39f))]);
        mesh.SetPaint(Palette.Blossom.Mix(heart, .3f))
            .ForBothSides(.46f, x => mesh.AddSphere(new(x, -.08f, -.32f), new Vector3(.11f, .08f, .04f), detail: 4));
    });
}
