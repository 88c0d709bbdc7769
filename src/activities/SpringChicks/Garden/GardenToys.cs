namespace Mobbi.SpringToLife;

/// <summary>What the garden has of its own: flowers that are put together from four parts.</summary>
static class GardenToys
{
    /// <summary>From where one part stands to where the next one does.</summary>
    public static readonly Vector3[] Steps = [new(0, .5f, 0), new(.22f, 2, 0), new(-.22f, 1.75f, 0)];

    static readonly Colour fresh = Palette.Lime.Mix(Palette.Leaf, .35f);

    /// <summary>Two thick leaves that look out of the earth.</summary>
    public static readonly Model Sprout = Model.Of(static b =>
    {
        b.In(fresh.Shine(.5f));
        foreach (float way in stackalloc[] { -1f, 1 })
            using (b.At(new Vector3(.2f * way, .1f, -.1f), yaw: way * 12, roll: -42 * way)) Leaf(b, 1.5f, .5f);
        b.Ball(new(0, .3f, 0), new Vector3(.32f, .42f, .32f), 6);
    });

    public static readonly Model LowStem = Stem(Steps[1], leafAt: .55f, way: 1), HighStem = Stem(Steps[2], leafAt: .45f, way: -1);

    /// <summary>The flowers, with a face each. All are about three wide.</summary>
    public static readonly Model Daisy = Flower(Palette.Poppy, Palette.Honey, 9, .95f, 1.55f),
        Daffodil = Flower(Palette.Honey, Palette.Carrot, 6, .7f, 1.65f), Violet = Flower(new(0x4F8DEB), Palette.Milk, 5, .8f, 1.6f),
        Rose = Flower(new(0xF06AA6), Palette.Straw, 7, 1.05f, 1.5f);

    /// <summary>Fresh earth around a plant.</summary>
    public static readonly Model Earth = Model.Of(static b =>
    {
        b.In(Palette.Cocoa.Mix(Palette.Night, .15f).Shine(.05f)).Ball(default, new Vector3(1.05f, .2f, .75f), 7);
        foreach (var way in Angle.Directions(7, from: 20)) b.Ball(new(way.X * .95f, .05f, way.Y * .65f), new Vector3(.2f, .14f, .17f), 3);
    });

    public static Model Ice(float wide, float deep) => Model.Of(b =>
    {
        b.In(new Colour(0xDDF1FF).Shine(.95f));
        using (b.Stretched(y: 1.6f)) b.PondSurface(wide, deep);
    });

    /// <summary>Stars of frost and a few cracks.</summary>
    public static Model Frost(float wide, float deep) => Model.Of(b =>
    {
        b.In(Palette.Milk.Shine(.4f));
        foreach (var (i, way) in Angle.Directions(5, from: 24).Index())
            using (b.At(new Vector3(way.X * wide * .29f, .02f, way.Y * deep * .27f), yaw: i * 31, pitch: 90))
                for (int ray = 0; ray < 3; ray++)
                    using (b.At(Vector3.Zero, roll: ray * 60)) b.Box(new(1.15f - i % 2 * .3f, .1f, .05f), .02f, 1);
    });

    /// <summary>Two wings that flap as the bit turns.</summary>
    public static readonly Model Butterfly = Model.Of(static b =>
    {
        b.In(Paint.Tinted.Shine(.3f));
        foreach (float way in stackalloc[] { -1f, 1 })
            using (b.At(new Vector3(0, 0, 0), yaw: 28 * way))
            {
                b.Ball(new(.34f * way, .2f, 0), new Vector3(.34f, .32f, .05f), 4);
                b.Ball(new(.26f * way, -.22f, 0), new Vector3(.24f, .24f, .05f), 4);
            }
        b.In(Palette.Night).Ball(default, new Vector3(.07f, .36f, .08f), 3);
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
        system.Turn = (-25, 25);
        system.SizeOverLife = KeyCurve.Linear((0, 0), (.08f, 1), (.9f, 1), (1, 0));
    });

    public static ParticleEffect Pollen(Colour colour, int count) => new("Pollen", system =>
    {
        ParticleEffect.Stars.Set(system);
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
        ParticleEffect.Smoke.Set(system);
        system.PlaysOnStart = system.Loops = false;
        system.Rate = 0;
        system.Duration = 1;
        system.Bursts.Add(new(0, 9));
        system.Shape = EmissionShape.Cone(50, .3f);
        system.Size = (.2f, .42f);
        system.StartColours = [Palette.Blossom, Palette.Milk, Palette.Honey];
    });

    // Lies along y.
    static void Leaf(MeshBuilder b, float length, float wide) =>
        b.Ball(new(0, length / 2, 0), new Vector3(wide / 2, length / 2, .12f), 7);

    static Model Stem(Vector3 to, float leafAt, float way) => Model.Of(b =>
    {
        b.In(fresh.Mix(Palette.Leaf, .3f).Shine(.4f)).Tube(.15f, 10, default, new(to.X * 1.6f, to.Y * .5f, 0), to);
        b.In(fresh.Shine(.5f));
        using (b.At(new Vector3(to.X * 1.3f, to.Y * leafAt, -.05f), yaw: 15 * way, roll: -58 * way)) Leaf(b, 1.55f, .62f);
        b.Ball(to, .2f, 5);
    });

    static Model Flower(Colour petals, Colour heart, int count, float inner, float outer) => Model.Of(b =>
    {
        using var _ = b.At(0, outer * .8f, 0);
        b.In(petals.Mix(Palette.Night, .12f).Shine(.4f));
        using (b.At(new Vector3(0, 0, .16f), roll: 180f / count))
            b.Extrude(Toybox.Toys.Scenery.Garden.Petals(b, count, inner * .95f, outer * .98f), .16f, .07f);
        b.In(petals.Shine(.5f)).Extrude(Toybox.Toys.Scenery.Garden.Petals(b, count, inner, outer), .24f, .11f);
        b.In(heart.Shine(.4f)).Ball(new(0, 0, -.1f), new Vector3(.74f, .74f, .3f), 9);
        b.In(Palette.Night).Both(.25f, x => b.Ball(new(x, .14f, -.37f), new Vector3(.085f, .13f, .05f), 5));
        b.Tube(.045f, 6, [.. Angle.Fan(208, 332, 8).Select(static way => new Vector3(way.X * .3f, .02f + way.Y * .3f, -.39f))]);
        b.In(Palette.Blossom.Mix(heart, .3f)).Both(.46f, x => b.Ball(new(x, -.08f, -.32f), new Vector3(.11f, .08f, .04f), 4));
    });
}
