namespace Toybox;

/// <summary>
/// Prefab of a particle system with preset settings, which can be changed after instantiation. Emits upwards. One-shot effects start only
/// when <see cref="ParticleSystem.Play"/> is called.
/// </summary>
/// <param name="Configure">Applies the settings to a new particle system.</param>
public sealed record ParticleEffect(string Name, Action<ParticleSystem> Configure) : IPrefab
{
    static readonly RgbaColour[] partyColours = [Palette.Poppy, Palette.Honey, Palette.Ocean, Palette.Leaf, Palette.Blossom, Palette.Sky,
        Palette.Carrot, Palette.Plum];

    static readonly KeyframeCurve popCurve = KeyframeCurve.Linear((0, 0), (.08f, 1.15f), (.16f, 1), (.8f, 1), (1, 0));
    static readonly KeyframeCurve swellCurve = KeyframeCurve.Linear((0, .35f), (.25f, 1), (.7f, 1), (1, 0));
    static readonly KeyframeCurve growCurve = KeyframeCurve.Linear((0, .2f), (.15f, .8f), (1, 1.1f));

    static readonly Gradient fadeGradient =
        new(new Colour(0xFFFFFF)) { Opacity = KeyframeCurve.Linear((0, 0), (.15f, 1), (.6f, .8f), (1, 0)) };

    /// <summary>Burst of confetti, to celebrate the end of a game.</summary>
    public static ParticleEffect Confetti { get; } = new("Confetti", system =>
    {
        system.Model = ParticleArt.Confetti;
        system.StartColourChoices = partyColours;
        MakeBurst(system, duration: 1, new(0, 70), new(.12f, 50));
        system.Shape = EmissionShape.Cone(angle: 22, radius: .2f);
        system.Speed = (13, 27);
        system.Size = (.2f, .34f);
        system.Gravity = 5;
        system.Drag = 2.3f;
        system.Wander = .9f;
        system.Lifetime = (2.8f, 4.2f);
        system.StartRotation = (0, 360);
        system.RotationSpeed = (-420, 420);
        system.SizeOverLife = popCurve;
    });

    public static ParticleEffect Stars { get; } = new("Stars", system =>
    {
        system.Model = ParticleArt.Star;
        system.StartColourChoices = [Palette.Honey, Palette.Honey, Palette.Carrot, Palette.Milk];
        MakeBurst(system, duration: 1, new Burst(0, 16));
        system.Shape = EmissionShape.Hemisphere(.2f);
        system.Speed = (3, 5.5f);
        system.Size = (.28f, .5f);
        system.Gravity = 4;
        system.Drag = .8f;
        system.Lifetime = (.9f, 1.5f);
        system.StartRotation = (0, 360);
        system.RotationSpeed = (-260, 260);
        system.SizeOverLife = popCurve;
    });

    public static ParticleEffect Hearts { get; } = new("Hearts", system =>
    {
        system.Model = ParticleArt.Heart;
        system.StartColourChoices = [Palette.Poppy, Palette.Blossom, Palette.Blossom];
        system.RockingDegrees = 14;
        system.Rate = 3;
        system.Shape = EmissionShape.Cone(angle: 18, radius: .35f);
        system.Speed = (.9f, 1.5f);
        system.Size = (.32f, .6f);
        system.Lifetime = (1.8f, 2.6f);
        system.Wander = .45f;
        system.Drag = .2f;
        system.SizeOverLife = popCurve;
    });

    /// <summary>Drifting soap bubbles.</summary>
    public static ParticleEffect Bubbles { get; } = new("Bubbles", system =>
    {
        system.Texture = ParticleArt.Bubble;
        system.StartColourRange = (RgbaColour.White, new RgbaColour(.86f, .97f, 1));
        system.Rate = 5;
        system.Shape = EmissionShape.Cone(angle: 40, radius: .25f);
        system.Speed = (1, 2.6f);
        system.Size = (.28f, .85f);
        system.Lifetime = (3.5f, 6);
        system.Wander = .6f;
        system.Drag = .35f;
        system.Gravity = -.22f;
        system.SizeOverLife = KeyframeCurve.Linear((0, .1f), (.1f, 1), (.97f, 1.05f), (.985f, 1.3f), (1, 0));
    });

    /// <summary>Fountain jet of water drops, which rise and fall back.</summary>
    public static ParticleEffect Fountain { get; } = new("Fountain", system =>
    {
        system.Model = ParticleArt.Drop;
        system.StartColourChoices = [Palette.Sky, Palette.Sky.Mix(Palette.Milk, .45f), Palette.Sky.Mix(Palette.Ocean, .25f)];
        system.Rate = 150;
        system.Shape = EmissionShape.Cone(angle: 8, radius: .1f);
        system.Speed = (8.2f, 9.4f);
        system.Size = (.16f, .3f);
        system.Lifetime = (1.75f, 1.95f);
        system.Gravity = 9.81f;
        system.Stretch = .03f;
        system.Prewarms = true;
        system.SizeOverLife = swellCurve;
    });

    /// <summary>Water splash, for an object that falls into water.</summary>
    public static ParticleEffect Splash { get; } = new("Splash", system =>
    {
        system.Model = ParticleArt.Drop;
        system.StartColourChoices = [Palette.Sky, Palette.Sky.Mix(Palette.Milk, .6f)];
        MakeBurst(system, duration: .5f, new Burst(0, 22));
        system.Shape = EmissionShape.Cone(angle: 42, radius: .2f);
        system.Speed = (2.5f, 5);
        system.Size = (.12f, .28f);
        system.Lifetime = (.6f, .95f);
        system.Gravity = 9.81f;
        system.Stretch = .035f;
        system.SizeOverLife = swellCurve;
    });

    /// <summary>Ripples spreading on a water surface.</summary>
    public static ParticleEffect Ripples { get; } = new("Ripples", system =>
    {
        system.Texture = ParticleArt.Ring;
        system.LiesFlat = true;
        system.SortingOrder = 1;
        system.Rate = 8;
        system.Shape = EmissionShape.Box(new(2, 2, 0));
        system.Speed = 0;
        system.Size = (.7f, 1.5f);
        system.Lifetime = (.9f, 1.5f);
        system.SizeOverLife = growCurve;
        system.ColourOverLife = fadeGradient;
    });

    /// <summary>Puffs of smoke from a chimney.</summary>
    public static ParticleEffect Smoke { get; } = new("Smoke", system =>
    {
        system.Model = ParticleArt.Puff;
        system.StartColourChoices = [Palette.Milk, Palette.Milk.Mix(Palette.Night, .12f)];
        system.Rate = 3.5f;
        system.Shape = EmissionShape.Cone(angle: 10, radius: .05f);
        system.Speed = (1.1f, 1.5f);
        system.Size = (.5f, .85f);
        system.Lifetime = (2, 2.8f);
        system.Wander = .3f;
        system.Drag = .2f;
        system.RotationSpeed = (-40, 40);
        system.SizeOverLife = KeyframeCurve.Linear((0, .25f), (.45f, 1), (.75f, .95f), (1, 0));
    });

    /// <summary>Burst of dust, for the landing of a heavy object.</summary>
    public static ParticleEffect Dust { get; } = new("Dust", static system =>
    {
        Smoke.Configure(system);
        MakeBurst(system, duration: .5f, new Burst(0, 9));
        system.Shape = EmissionShape.Cone(angle: 75, radius: .3f);
        system.Speed = (2, 3);
        system.Drag = 2;
        system.Lifetime = (.7f, 1.1f);
    });

    /// <summary>
    /// Dust trail behind moving wheels. The faster the object moves, the more dust it raises. Starts only when
    /// <see cref="ParticleSystem.Play"/> is called.
    /// </summary>
    public static ParticleEffect RoadDust { get; } = new("Dust", static system =>
    {
        system.Texture = ParticleArt.Glow;
        system.StartColourChoices = [new Colour(0xFFF0D0), new Colour(0xF2D8A8), new Colour(0xE0BC88)];
        system.PlaysOnStart = false;
        system.Rate = 0;
        system.RateOverDistance = 7;
        system.Shape = EmissionShape.Cone(angle: 60, radius: .4f);
        system.Speed = (.6f, 2.2f);
        system.Size = (1.4f, 3.2f);
        system.Lifetime = (.8f, 1.6f);
        system.Wander = .3f;
        system.Drag = 1.5f;
        system.SizeOverLife = KeyframeCurve.Linear((0, .35f), (.3f, .8f), (1, 1.25f));
        system.ColourOverLife = new(new Colour(0xFFFFFF)) { Opacity = KeyframeCurve.Linear((0, 0), (.1f, .9f), (.5f, .6f), (1, 0)) };
    });

    public static ParticleEffect Sparkles { get; } = new("Sparkles", system =>
    {
        system.Model = ParticleArt.Sparkle;
        system.StartColourChoices = [Palette.Honey, Palette.Milk];
        system.Rate = 12;
        system.Shape = EmissionShape.Sphere(radius: 1, isHollow: true);
        system.Speed = .15f;
        system.Size = (.26f, .52f);
        system.Lifetime = (.5f, .9f);
        system.RotationSpeed = (-90, 90);
        system.RockingDegrees = 10;
        system.SizeOverLife = KeyframeCurve.Linear((0, 0), (.35f, 1), (1, 0));
    });

    public static ParticleEffect Rain { get; } = new("Rain", system =>
    {
        system.Model = ParticleArt.Drop;
        system.StartColourChoices = [Palette.Sky, Palette.Sky.Mix(Palette.Ocean, .3f)];
        system.Rate = 30;
        system.Shape = EmissionShape.Box(new(3, 1.5f, 0));
        system.Speed = (.5f, 1);
        system.Size = (.13f, .2f);
        system.Lifetime = 1.1f;
        system.Gravity = 9.81f;
        system.Stretch = .03f;
    });

    // Makes a particle system emit all its particles in bursts, once per call of Play.
    static void MakeBurst(ParticleSystem system, float duration, params ReadOnlySpan<Burst> bursts)
    {
        system.Loops = false;
        system.PlaysOnStart = false;
        system.Rate = 0;
        system.Duration = duration;
        system.Bursts.AddRange(bursts);
    }

    public void Build(SceneObject sceneObject)
    {
        // This rotation turns the z axis, along which emission shapes point, upward.
        sceneObject.Transform.LocalRotation = Quaternion.Concatenate(Angle.Euler(-90, 0, 0), sceneObject.Transform.LocalRotation);
        sceneObject.Add<ParticleSystem>(system => Configure(system));
    }
}
