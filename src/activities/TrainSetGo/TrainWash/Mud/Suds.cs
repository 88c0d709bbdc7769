namespace Mobbi.TrainSetGo;

/// <summary>Foam, and the gleam of what is clean.</summary>
static class Suds
{
    /// <summary>How a dab of foam swells and shrinks: left alone, and under water.</summary>
    public static readonly KeyCurve
        Lasting = KeyCurve.Straight((0, 0), (.07f, .85f), (.2f, 1), (.8f, 1), (1, 0)),
        Melting = KeyCurve.Straight((0, 0), (.07f, .85f), (.2f, .95f), (.5f, .7f), (.9f, 0));

    static readonly Tint[] whites = [Tint.White, Tint.White, Palette.Milk.Mix(Palette.Sky, .16f), Palette.Milk.Mix(Palette.Blossom, .12f)];

    static readonly Model dab = Model.Of(b =>
    {
        b.Ball(default, .36f, 4);
        b.Ball(new(.33f, .1f, -.05f), .23f, 2);
        b.Ball(new(-.24f, -.2f, -.14f), .2f, 2);
    });

    static readonly Model glint = Model.Of(b =>
        b.Cutout(b.Closed(.02f, [.. Angle.Around(8).Select(static (way, i) => way * (i % 2 == 0 ? .7f : .17f))]), .06f, .015f));

    /// <summary>Grows out of whatever it is given as its shape, and rides along with it.</summary>
    public static Spray OnCart { get; } = new("Suds", suds =>
    {
        (suds.Model, suds.StartColours, suds.PlaysOnStart, suds.IsInWorld) = (dab, whites, false, false);
        (suds.Size, suds.SizeFactor, suds.Speed, suds.Drag, suds.Lifetime) = ((.9f, 1.4f), .2f, (.1f, .5f), 2, (2, 2.5f));
        (suds.Turn, suds.Tumble, suds.Most) = ((0, 360), 12, 60);
    });

    public static Spray OfBrush { get; } = new("Suds", suds =>
    {
        (suds.Model, suds.StartColours, suds.PlaysOnStart, suds.SizeOverLife) = (dab, whites, false, Melting);
        (suds.Shape, suds.Rate, suds.RateOverDistance, suds.Most) = (ParticleShape.Box(new(2.1f, .8f, .2f)), 16, 2.5f, 50);
        (suds.Size, suds.Speed, suds.Gravity, suds.Lifetime, suds.Turn) = ((.4f, .8f), (0, 1), 2.5f, (.6f, 1), (0, 360));
    });

    public static Spray Sparkle { get; } = new("Sparkles", sparkles =>
    {
        Spray.Sparkles.Set(sparkles);
        (sparkles.Model, sparkles.StartColours) = (glint, [Tint.White, Tint.White, Palette.Honey.Mix(Palette.Milk, .3f)]);
        (sparkles.PlaysOnStart, sparkles.Loops, sparkles.Duration, sparkles.Rate) = (false, false, 1.4f, 16);
        sparkles.Bursts.Add(new(0, 7));
        (sparkles.Shape, sparkles.Size, sparkles.Speed) = (ParticleShape.Box(new(3.8f, .3f, 3.4f)), (.7f, 1.5f), .6f);
    });
}
