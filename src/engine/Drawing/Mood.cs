namespace Toybox;

/// <summary>The light of a scene: one sun, one sky, and what the ground throws back.</summary>
public sealed record Mood
{
    /// <summary>Points at the sun.</summary>
    public Vector3 SunWay { get; init; } = Vector3.Normalize(new(-.52f, .78f, -.72f));
    public Vector3 SunLight { get; init; } = new(1.12f, 1f, .80f);
    public Vector3 SkyLight { get; init; } = new(.42f, .50f, .64f);
    public Vector3 SideLight { get; init; } = new(.40f, .42f, .48f);
    public Vector3 FloorLight { get; init; } = new(.32f, .29f, .15f);

    public Colour SkyTop { get; init; } = new(0x5DB7EE);
    public Colour SkyMiddle { get; init; } = new(0xA6DDF7);
    public Colour SkyLow { get; init; } = new(0xFFF3D6);
    public Colour Haze { get; init; } = new(0xCFE9F2);

    /// <summary>Where the haze starts on the z axis, and how far behind that it has swallowed everything.</summary>
    public Vector2 HazeReach { get; init; } = new(12, 90);

    /// <summary>What lamps and lit windows show: black by day.</summary>
    public Vector3 Glowing { get; init; }

    public IReadOnlyList<Lamp> Lamps { get; init; } = [];
}
