namespace Toybox.Toys.Scenery;

/// <summary>Particle effects that fill the view, such as falling snow. Add them at the centre of the ground.</summary>
public static class Weather
{
    static readonly KeyframeCurve fadeInOut = KeyframeCurve.Linear((0, 0), (.15f, 1), (.85f, 1), (1, 0));

    public static ParticleEffect Snow { get; } = CreateEffect("Snowfall", rate: 30, size: (.25f, .5f), system => system.Gravity = 1.1f);

    /// <summary>Particle effect of specks drifting under water, or of dust in a beam of light.</summary>
    public static ParticleEffect Specks { get; } = CreateEffect("Specks", rate: 12, size: (.12f, .3f),
        system => system.StartColourChoices = [new(.85f, 1, 1, Alpha: .6f)]);

    public static ParticleEffect Fireflies { get; } = CreateEffect("Fireflies", rate: 4, size: (.35f, .6f), system =>
    {
        system.Shape = EmissionShape.Box(new(34, 14, 5)) with { Offset = new(0, -5, 3.5f) };
        system.StartColourChoices = [new(1, .95f, .45f), new(.8f, 1, .5f)];
        system.SizeOverLife = KeyframeCurve.Linear((0, 0), (.15f, 1), (.35f, .3f), (.5f, 1), (.65f, .3f), (.85f, 1), (1, 0));
    });

    /// <summary>Creates a particle effect of falling autumn leaves or petals.</summary>
    public static ParticleEffect CreateLeaves(params RgbaColour[] colours) => CreateEffect("Leaves", rate: 4, size: (.45f, .65f), system =>
    {
        system.Texture = null;
        system.Model = Model.Create(mesh => mesh.AddSphere(default, radii: new(.32f, .55f, .06f), detail: 3));
        system.StartColourChoices = colours;
        system.Gravity = 1;
        system.RotationSpeed = (-120, 120);
    });

    static ParticleEffect CreateEffect(string name, float rate, FloatRange size, Action<ParticleSystem> configure) => new(name, system =>
    {
        // The z axis of an emission shape points up.
        system.Shape = EmissionShape.Box(new(40, 16, 16)) with { Offset = new(0, -2, 9) };
        system.Texture = ParticleArt.Glow;
        system.Rate = rate;
        system.Size = size;
        system.Speed = 0;
        system.Lifetime = (6, 9);
        system.Drag = 1;
        system.Wander = .45f;
        system.SizeOverLife = fadeInOut;
        system.Prewarms = true;
        configure(system);
    });
}
