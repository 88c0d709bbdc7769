namespace Toybox;

/// <summary>Halo around a lamp, visible only while the scene's lamps are on; see <see cref="LightingPreset.LampLight"/>.</summary>
public sealed class LampHalo : Component
{
    static readonly List<LampHalo> all = [];

    internal override bool ReceivesUpdates => false;

    internal static IReadOnlyList<LampHalo> All => all;

    public float Radius { get; set; } = 1;

    public float Strength { get; set; } = .5f;

    internal float RadiusInWorld => Radius * Transform.UnitScale;

    protected override void OnEnabled() => all.Add(this);

    protected override void OnDisabled() => all.Remove(this);
}
