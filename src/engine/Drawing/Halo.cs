namespace Toybox;

/// <summary>Halo around a lamp. Visible only while the lamps of the scene are on; see <see cref="LightingPreset.LampLight"/>.</summary>
public sealed class Halo : Component
{
    static readonly List<Halo> all = [];

    internal override bool ReceivesUpdates => false;

    internal static IReadOnlyList<Halo> All => all;

    public float Radius { get; set; } = 1;

    public float Strength { get; set; } = .5f;

    internal float RadiusInWorld => Radius * Transform.Unit;

    protected override void OnEnabled() => all.Add(this);

    protected override void OnDisabled() => all.Remove(this);
}
