namespace Toybox.Toys.Effects;

/// <summary>Particle effects for soap suds, and for the sparkle of clean objects.</summary>
/// <example section="Washing and doctor" seen="Cars/Wash">
/// `Suds.ClingingFoam`, `BrushFoam`, `Sparkle`. Emit them on an `EmissionShape.Surface`
/// </example>
public static class Suds
{
    /// <summary>Size-over-lifetime curve for foam that lasts until it bursts.</summary>
    public static readonly KeyframeCurve LastingSize = KeyframeCurve.Linear((0, 0), (.07f, .85f), (.2f, 1), (.8f, 1), (1, 0));

    /// <summary>Size-over-lifetime curve for foam that is washed off.</summary>
    public static readonly KeyframeCurve MeltingSize = KeyframeCurve.Linear((0, 0), (.07f, .85f), (.2f, .95f), (.5f, .7f), (.9f, 0));

    static readonly RgbaColour[] whites =
        [RgbaColour.White, RgbaColour.White, Palette.Milk.Mix(Palette.Sky, .16f), Palette.Milk.Mix(Palette.Blossom, .12f)];

    static readonly Model dab = Model.Create(mesh =>
    {
        mesh.AddSphere(default, radius: .36f, detail: 4);
        mesh.AddSphere(new(.33f, .1f, -.05f), radius: .23f, detail: 2);
        mesh.AddSphere(new(-.24f, -.2f, -.14f), radius: .2f, detail: 2);
    });

    static readonly Model glint = Model.Create(mesh =>
    {
        var corners = Angle.Directions(8).Select(static (direction, i) => direction * (i % 2 == 0 ? .7f : .17f));
        mesh.AddExtruded(mesh.RoundedOutline(radius: .02f, [.. corners]), thickness: .06f, edgeRadius: .015f);
    });

    /// <summary>Foam that clings to the surface of an object and moves with it. Set the surface as the emission shape.</summary>
    public static ParticleEffect ClingingFoam { get; } = new("Suds", static suds =>
    {
        suds.Model = dab;
        suds.StartColourChoices = whites;
        suds.PlaysOnStart = false;
        suds.SimulatesInWorld = false;
        suds.Size = (.9f, 1.4f);
        suds.SizeFactor = .2f;
        suds.Speed = (.1f, .5f);
        suds.Drag = 2;
        suds.Lifetime = (2, 2.5f);
        suds.StartRotation = (0, 360);
        suds.RockingDegrees = 12;
        suds.MaxParticles = 60;
    });

    /// <summary>Trail of foam left by a scrubbing brush.</summary>
    public static ParticleEffect BrushFoam { get; } = new("Suds", static suds =>
    {
        suds.Model = dab;
        suds.StartColourChoices = whites;
        suds.PlaysOnStart = false;
        suds.SizeOverLife = MeltingSize;
        suds.Shape = EmissionShape.Box(new(2.1f, .8f, .2f));
        suds.Rate = 16;
        suds.RateOverDistance = 2.5f;
        suds.MaxParticles = 50;
        suds.Size = (.4f, .8f);
        suds.Speed = (0, 1);
        suds.Gravity = 2.5f;
        suds.Lifetime = (.6f, 1);
        suds.StartRotation = (0, 360);
    });

    /// <summary>Sparkles on a freshly cleaned object.</summary>
    public static ParticleEffect Sparkle { get; } = new("Sparkles", static sparkles =>
    {
        ParticleEffect.Sparkles.Configure(sparkles);
        sparkles.Model = glint;
        sparkles.StartColourChoices = [RgbaColour.White, RgbaColour.White, Palette.Honey.Mix(Palette.Milk, .3f)];
        sparkles.PlaysOnStart = false;
        sparkles.Loops = false;
        sparkles.Duration = 1.4f;
        sparkles.Rate = 16;
        sparkles.Bursts.Add(new(0, 7));
        sparkles.Shape = EmissionShape.Box(new(3.8f, .3f, 3.4f));
        sparkles.Size = (.7f, 1.5f);
        sparkles.Speed = .6f;
    });
}
