namespace Toybox;

/// <summary>Makes an object glow in any lighting, with a halo around it and light on nearby objects.</summary>
public sealed class Glow : Component
{
    const float HaloStrength = .55f;
    const float LampStrength = 1.7f;

    static readonly List<Glow> all = [];

    internal override bool ReceivesUpdates => false;

    internal static IReadOnlyList<Glow> All => all;

    public Colour Colour { get; set; } = new(0xFFC878);

    /// <summary>Brightness of the glow: 0 is off, 1 is as bright as a lantern.</summary>
    public float Intensity { get; set; } = 1;

    /// <summary>Radius of the halo, in the object's local units.</summary>
    public float Radius { get; set; } = 1.5f;

    /// <summary>
    /// Range of the light that the glow casts on other objects, in the object's local units. Only four point lights can be active at a
    /// time, so leave it at 0 for numerous small glows.
    /// </summary>
    public float Range { get; set; }

    internal float RadiusInWorld => Radius * MathF.Abs(Transform.Scale.Y);

    /// <summary>Colour of the halo, in linear RGB.</summary>
    internal Vector3 HaloLight => Colour.LinearRgb * (Intensity * HaloStrength);

    /// <summary>Point light that the glow casts on other objects.</summary>
    internal PointLight Lamp =>
        new(Transform.Position, Range * MathF.Abs(Transform.Scale.Y), Colour.LinearRgb * (Intensity * LampStrength));

    protected override void OnEnabled() => all.Add(this);

    protected override void OnDisabled() => all.Remove(this);
}
