namespace Toybox.Toys.Household;

/// <summary>
/// Particle effects for tapping household objects, such as drawers, lamps and plants. See also <see cref="ParticleEffect.Stars"/> and
/// <see cref="ParticleEffect.Splash"/>.
/// </summary>
public static class BurstEffects
{
    static readonly Colour green = Palette.Leaf.Mix(Palette.Lime, .3f);

    static readonly Model leaf = Model.Create(static mesh =>
    {
        mesh.SetPaint(green).AddExtruded(mesh.RoundedOutline(radius: .1f, new(0, -.5f), new(.26f, 0), new(0, .5f), new(-.26f, 0)),
            thickness: .07f, edgeRadius: .03f);
        mesh.SetPaint(green.Mix(Palette.Milk, .3f)).AddPole(radius: .025f, bottom: -.6f, top: .4f, segments: 5, z: -.04f);
    });

    static readonly Model carrot = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Carrot)
            .AddRevolved(segments: 12, edgeRadius: .05f, new(0, -.6f), new(.08f, -.5f), new(.24f, .25f), new(.14f, .38f), new(0, .4f));
        mesh.SetPaint(green);
        for (int i = -1; i <= 1; i++) mesh.AddTube(radius: .05f, segments: 5, new(0, .36f, 0), new(.18f * i, .72f, 0));
    });

    static readonly Model tomato = Model.Create(static mesh =>
    {
        mesh.SetPaint(Palette.Poppy).AddSphere(default, radii: new(.42f, .36f, .42f), detail: 5);
        mesh.SetPaint(green);
        foreach (var direction in Angle.Directions(5))
            mesh.AddTube(radius: .04f, segments: 5, new(0, .35f, 0), new(.24f * direction.X, .33f, .24f * direction.Y));
    });

    static readonly Model pea = Model.Create(static mesh => mesh.SetPaint(Palette.Lime).AddSphere(default, radius: .3f, detail: 4));

    /// <summary>Particle effect of leaves that fall off a shaken plant and drift down.</summary>
    public static ParticleEffect Leaves { get; } = new("Leaves", static system =>
    {
        ParticleEffect.Stars.Configure(system);
        system.Model = leaf;
        system.StartColourChoices = [RgbaColour.White];
        system.Gravity = 1.4f;
        system.Drag = 2;
        system.Wander = .8f;
        system.Lifetime = (1.4f, 2);
    });

    /// <summary>Particle effect of glitter around a lamp as it is switched on.</summary>
    public static ParticleEffect Glitter { get; } = new("Glitter", static system =>
    {
        ParticleEffect.Stars.Configure(system);
        system.Model = ParticleArt.Sparkle;
        system.StartColourChoices = [Palette.Honey, Palette.Milk];
        system.Shape = EmissionShape.Sphere(radius: .3f, isHollow: true);
        system.Gravity = 0;
        system.Drag = 3;
    });

    public static IReadOnlyList<ParticleEffect> Vegetables { get; } =
        [CreateBurst("Carrots", carrot, 5), CreateBurst("Tomatoes", tomato, 5), CreateBurst("Peas", pea, 9)];

    static ParticleEffect CreateBurst(string name, Model model, int count) => new(name, system =>
    {
        ParticleEffect.Stars.Configure(system);
        system.Model = model;
        system.StartColourChoices = [RgbaColour.White];
        system.Bursts.Clear();
        system.Bursts.Add(new(0, count));
        system.Size = (.5f, .7f);
    });
}
