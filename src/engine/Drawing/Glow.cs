namespace Toybox;

/// <summary>
/// Lets a thing shine in a colour of its own, by day and by night: into the air around it, and on what stands near. It goes where the thing
/// goes, and grows with it.
/// </summary>
public sealed class Glow : Component
{
    static readonly List<Glow> all = [];

    internal override bool ReceivesUpdates => false;

    internal static IReadOnlyList<Glow> All => all;

    public Colour Colour { get; set; } = new(0xFFC878);

    /// <summary>0 is off, 1 a lantern.</summary>
    public float Intensity { get; set; } = 1;

    /// <summary>Of the shine in the air.</summary>
    public float Radius { get; set; } = 1.5f;

    /// <summary>How far it lights other toys. Four lamps at most do that at once, so leave it at 0 for the many small ones.</summary>
    public float Range { get; set; }

    internal float RadiusInWorld => Radius * MathF.Abs(Transform.Scale.Y);

    internal Vector3 Shine => Colour.LinearRgb * (Intensity * .55f);

    internal PointLight Lamp => new(Transform.Position, Range * MathF.Abs(Transform.Scale.Y), Colour.LinearRgb * (Intensity * 1.7f));

    protected override void OnEnabled() => all.Add(this);

    protected override void OnDisabled() => all.Remove(this);
}
