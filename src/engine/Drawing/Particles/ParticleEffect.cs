namespace Toybox;

/// <summary>
/// Particle systems that are ready to be hung into a scene. They point upwards; those that come in one burst play when they are told to.
/// Change on the copy whatever should be different.
/// </summary>
/// <param name="Configure">Gives the system its values.</param>
public sealed record ParticleEffect(string Name, Action<ParticleSystem> Configure) : IPrefab
{
    static readonly Tint[] partyColours = [Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Leaf, Palette.Blossom, Palette.Sky,
        Palette.Carrot, Palette.Plum];

    static readonly KeyCurve popCurve = KeyCurve.Linear((0, 0), (.08f, 1.15f), (.16f, 1), (.8f, 1), (1, 0)),
        grow = KeyCurve.Linear((0, .35f), (.25f, 1), (.7f, 1), (1, 0)), growCurve = KeyCurve.Linear((0, .2f), (.15f, .8f), (1, 1.1f));

    static readonly Gradient fade = new(new Colour(0xFFFFFF)) { Opacity = KeyCurve.Linear((0, 0), (.15f, 1), (.6f, .8f), (1, 0)) };

    /// <summary>A cannon of paper for the end of a game.</summary>
    public static ParticleEffect Confetti { get; } = new("Confetti", system =>
    {
        (system.Model, system.StartColours) = (ParticleArt.Confetti, partyColours);
        (system.Loops, system.PlaysOnStart, system.Rate, system.Duration) = (false, false, 0, 1);
        system.Bursts.AddRange([new(0, 70), new(.12f, 50)]);
        (system.Shape, system.Speed, system.Size) = (EmissionShape.Cone(22, .2f), (13, 27), (.2f, .34f));
        (system.Gravity, system.Drag, system.Wander) = (5, 2.3f, .9f);
        (system.Lifetime, system.Turn, system.Spin) = ((2.8f, 4.2f), (0, 360), (-420, 420));
        system.SizeOverLife = popCurve;
    });

    public static ParticleEffect Stars { get; } = new("Stars", system =>
    {
        (system.Model, system.StartColours) = (ParticleArt.Star, [Palette.Honey, Palette.Honey, Palette.Carrot, Palette.Milk]);
        (system.Loops, system.PlaysOnStart, system.Rate, system.Duration) = (false, false, 0, 1);
        system.Bursts.Add(new(0, 16));
        (system.Shape, system.Speed, system.Size) = (EmissionShape.Hemisphere(.2f), (3, 5.5f), (.28f, .5f));
        (system.Gravity, system.Drag) = (4, .8f);
        (system.Lifetime, system.Turn, system.Spin) = ((.9f, 1.5f), (0, 360), (-260, 260));
        system.SizeOverLife = popCurve;
    });

    public static ParticleEffect Hearts { get; } = new("Hearts", system =>
    {
        (system.Model, system.StartColours, system.RockingDegrees) = (ParticleArt.Heart, [Palette.Poppy, Palette.Blossom, Palette.Blossom], 14);
        (system.Rate, system.Shape, system.Speed, system.Size) = (3, EmissionShape.Cone(18, .35f), (.9f, 1.5f), (.32f, .6f));
        (system.Lifetime, system.Wander, system.Drag) = ((1.8f, 2.6f), .45f, .2f);
        system.SizeOverLife = popCurve;
    });

    /// <summary>Soap bubbles that drift away.</summary>
    public static ParticleEffect Bubbles { get; } = new("Bubbles", system =>
    {
        (system.Texture, system.StartColour) = (ParticleArt.Bubble, (Tint.White, new Tint(.86f, .97f, 1)));
        (system.Rate, system.Shape, system.Speed, system.Size) = (5, EmissionShape.Cone(40, .25f), (1, 2.6f), (.28f, .85f));
        (system.Lifetime, system.Wander, system.Drag, system.Gravity) = ((3.5f, 6), .6f, .35f, -.22f);
        system.SizeOverLife = KeyCurve.Linear((0, .1f), (.1f, 1), (.97f, 1.05f), (.985f, 1.3f), (1, 0));
    });

    /// <summary>A jet of drops that rises and falls back.</summary>
    public static ParticleEffect Fountain { get; } = new("Fountain", system =>
    {
        (system.Model, system.StartColours) = (ParticleArt.Drop,
            [Palette.Sky, Palette.Sky.Mix(Palette.Milk, .45f), Palette.Sky.Mix(Palette.Ocean, .25f)]);
        (system.Rate, system.Shape, system.Speed, system.Size) = (150, EmissionShape.Cone(8, .1f), (8.2f, 9.4f), (.16f, .3f));
        (system.Lifetime, system.Gravity, system.Stretch, system.Prewarms) = ((1.75f, 1.95f), 9.81f, .03f, true);
        system.SizeOverLife = grow;
    });

    /// <summary>Something has fallen into water.</summary>
    public static ParticleEffect Splash { get; } = new("Splash", system =>
    {
        (system.Model, system.StartColours) = (ParticleArt.Drop, [Palette.Sky, Palette.Sky.Mix(Palette.Milk, .6f)]);
        (system.Loops, system.PlaysOnStart, system.Rate, system.Duration) = (false, false, 0, .5f);
        system.Bursts.Add(new(0, 22));
        (system.Shape, system.Speed, system.Size) = (EmissionShape.Cone(42, .2f), (2.5f, 5), (.12f, .28f));
        (system.Lifetime, system.Gravity, system.Stretch) = ((.6f, .95f), 9.81f, .035f);
        system.SizeOverLife = grow;
    });

    /// <summary>Rings where drops meet a surface; they lie flat.</summary>
    public static ParticleEffect Ripples { get; } = new("Ripples", system =>
    {
        (system.Texture, system.LiesFlat, system.SortingOrder) = (ParticleArt.Ring, true, 1);
        (system.Rate, system.Shape, system.Speed, system.Size) = (8, EmissionShape.Box(new(2, 2, 0)), 0, (.7f, 1.5f));
        (system.Lifetime, system.SizeOverLife, system.ColourOverLife) = ((.9f, 1.5f), growCurve, fade);
    });

    /// <summary>Cotton puffs from a chimney.</summary>
    public static ParticleEffect Smoke { get; } = new("Smoke", system =>
    {
        (system.Model, system.StartColours) = (ParticleArt.Puff, [Palette.Milk, Palette.Milk.Mix(Palette.Night, .12f)]);
        (system.Rate, system.Shape, system.Speed, system.Size) = (3.5f, EmissionShape.Cone(10, .05f), (1.1f, 1.5f), (.5f, .85f));
        (system.Lifetime, system.Wander, system.Drag, system.Spin) = ((2, 2.8f), .3f, .2f, (-40, 40));
        system.SizeOverLife = KeyCurve.Linear((0, .25f), (.45f, 1), (.75f, .95f), (1, 0));
    });

    /// <summary>Something heavy has come down.</summary>
    public static ParticleEffect Dust { get; } = new("Dust", static system =>
    {
        Smoke.Configure(system);
        (system.Loops, system.PlaysOnStart, system.Rate, system.Duration) = (false, false, 0, .5f);
        system.Bursts.Add(new(0, 9));
        (system.Shape, system.Speed, system.Drag, system.Lifetime) = (EmissionShape.Cone(75, .3f), (2, 3), 2, (.7f, 1.1f));
    });

    /// <summary>Hangs in soft clouds over the way that wheels have come.</summary>
    public static ParticleEffect RoadDust { get; } = new("Dust", static system =>
    {
        (system.Texture, system.StartColours) = (ParticleArt.Glow, [new Colour(0xFFF0D0), new Colour(0xF2D8A8), new Colour(0xE0BC88)]);
        (system.PlaysOnStart, system.Rate, system.RateOverDistance) = (false, 0, 7);
        (system.Shape, system.Speed, system.Size) = (EmissionShape.Cone(60, .4f), (.6f, 2.2f), (1.4f, 3.2f));
        (system.Lifetime, system.Wander, system.Drag) = ((.8f, 1.6f), .3f, 1.5f);
        system.SizeOverLife = KeyCurve.Linear((0, .35f), (.3f, .8f), (1, 1.25f));
        system.ColourOverLife = new(new Colour(0xFFFFFF)) { Opacity = KeyCurve.Linear((0, 0), (.1f, .9f), (.5f, .6f), (1, 0)) };
    });

    public static ParticleEffect Sparkles { get; } = new("Sparkles", system =>
    {
        (system.Model, system.StartColours) = (ParticleArt.Sparkle, [Palette.Honey, Palette.Milk]);
        (system.Rate, system.Shape, system.Speed, system.Size) = (12, EmissionShape.Sphere(1, isHollow: true), .15f, (.26f, .52f));
        (system.Lifetime, system.Spin, system.RockingDegrees) = ((.5f, .9f), (-90, 90), 10);
        system.SizeOverLife = KeyCurve.Linear((0, 0), (.35f, 1), (1, 0));
    });

    public static ParticleEffect Rain { get; } = new("Rain", system =>
    {
        (system.Model, system.StartColours) = (ParticleArt.Drop, [Palette.Sky, Palette.Sky.Mix(Palette.Ocean, .3f)]);
        (system.Rate, system.Shape, system.Speed, system.Size) = (30, EmissionShape.Box(new(3, 1.5f, 0)), (.5f, 1), (.13f, .2f));
        (system.Lifetime, system.Gravity, system.Stretch) = (1.1f, 9.81f, .03f);
    });

    public void Build(SceneObject sceneObject)
    {
        // Shapes open along z: up is where most things fly.
        sceneObject.Transform.LocalRotation = Quaternion.Concatenate(Angle.Euler(-90, 0, 0), sceneObject.Transform.LocalRotation);
        sceneObject.Add<ParticleSystem>(system => Configure(system));
    }
}
