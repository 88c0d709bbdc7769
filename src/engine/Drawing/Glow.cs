namespace Toybox;

/// <summary>Makes its object glow by day and by night, with a halo in the air around it and light on nearby objects.</summary>
public sealed class Glow : Component
{
    const float HaloStrength = .55f;
    const float LampStrength = 1.7f;

    static readonly List<Glow> all = [];

    internal override bool ReceivesUpdates => false;

    internal static IReadOnlyList<Glow> All => all;

    public Colour Colour { get; set; } = new(0xFFC878);

    /// <summary>Brightness: 0 is off, 1 is as bright as a lantern.</summary>
    public float Intensity { get; set; } = 1;

    /// <summary>Radius of the halo, in units of the object.</summary>
    public float Radius { get; set; } = 1.5f;

    /// <summary>
    /// Distance that the glow lights other objects, in units of the object. At most four lamps light others at once, so leave it at 0 for
    /// many small ones.
    /// </summary>
    public float Range { get; set; }

    internal float RadiusInWorld => Radius * MathF.Abs(Transform.Scale.Y);

    /// <summary>Linear colour of the halo.</summary>
    internal Vector3 Shine => Colour.LinearRgb * (Intensity * HaloStrength);

    /// <summary>Point light that lights other objects.</summary>
    internal PointLight Lamp =>
        new(Transform.Position, Range * MathF.Abs(Transform.Scale.Y), Colour.LinearRgb * (Intensity * LampStrength));

    protected override void OnEnabled() => all.Add(this);

    protected override void OnDisabled() => all.Remove(this);
}
