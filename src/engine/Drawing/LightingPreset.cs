namespace Toybox;

/// <summary>The light of a scene: one sun, one sky, and what the ground throws back.</summary>
public sealed record LightingPreset
{
    /// <summary>Points at the sun.</summary>
    public Vector3 SunDirection { get; init; } = Vector3.Normalize(new(-.52f, .78f, -.72f));
    public Vector3 SunLight { get; init; } = new(1.12f, 1f, .80f);
    public Vector3 SkyLight { get; init; } = new(.42f, .50f, .64f);
    public Vector3 SideLight { get; init; } = new(.40f, .42f, .48f);
    public Vector3 GroundLight { get; init; } = new(.32f, .29f, .15f);

    public Colour SkyTop { get; init; } = new(0x5DB7EE);
    public Colour SkyMiddle { get; init; } = new(0xA6DDF7);
    public Colour SkyBottom { get; init; } = new(0xFFF3D6);
    public Colour FogColour { get; init; } = new(0xCFE9F2);

    /// <summary>Where the haze starts on the z axis, and how far behind that it has swallowed everything.</summary>
    public Vector2 FogRange { get; init; } = new(12, 90);

    /// <summary>What lamps and lit windows show: black by day.</summary>
    public Vector3 LampLight { get; init; }

    public IReadOnlyList<PointLight> Lamps { get; init; } = [];

    /// <summary>How far below the horizon the sky's colours begin, in heights of the picture: more where no hills hide them.</summary>
    public float SkyBottomOffset { get; init; }

    /// <summary>The light that a low sun or the moon adds to the sky around it.</summary>
    public Vector3 SkyGlow { get; init; }

    /// <summary>Where that is, in heights of the picture from its middle.</summary>
    public Vector2 SkyGlowPosition { get; init; } = new(-.45f, .15f);

    /// <summary>Stars that twinkle in the sky, 0 to 1.</summary>
    public float Stars { get; init; }

    /// <summary>Shafts of light that fan out from <see cref="SkyGlowPosition"/>, 0 to 1.</summary>
    public float LightShafts { get; init; }

    /// <summary>Curtains of green and violet in the sky, 0 to 1.</summary>
    public float Aurora { get; init; }

    /// <summary>The net of light that waves throw on everything under water, 0 to 1.</summary>
    public float Caustics { get; init; }

    /// <summary>How much darker toys and ground are in the corners of the picture, 0 to 1: it leads the eye to the middle.</summary>
    public float Vignette { get; init; }

    /// <summary>The mood that lies a share of the way to another.</summary>
    public LightingPreset Mix(LightingPreset other, float progress) => new()
    {
        SunDirection = Vector3.Normalize(Vector3.Lerp(SunDirection, other.SunDirection, progress)),
        SunLight = Vector3.Lerp(SunLight, other.SunLight, progress),
        SkyLight = Vector3.Lerp(SkyLight, other.SkyLight, progress),
        SideLight = Vector3.Lerp(SideLight, other.SideLight, progress),
        GroundLight = Vector3.Lerp(GroundLight, other.GroundLight, progress),
        SkyTop = SkyTop.Mix(other.SkyTop, progress),
        SkyMiddle = SkyMiddle.Mix(other.SkyMiddle, progress),
        SkyBottom = SkyBottom.Mix(other.SkyBottom, progress),
        FogColour = FogColour.Mix(other.FogColour, progress),
        FogRange = Vector2.Lerp(FogRange, other.FogRange, progress),
        LampLight = Vector3.Lerp(LampLight, other.LampLight, progress),
        Lamps = Lamps.Count + other.Lamps.Count == 0 || Lamps == other.Lamps ? Lamps : [.. Dimmed(1 - progress), .. other.Dimmed(progress)],
        SkyBottomOffset = float.Lerp(SkyBottomOffset, other.SkyBottomOffset, progress),
        SkyGlow = Vector3.Lerp(SkyGlow, other.SkyGlow, progress),
        SkyGlowPosition = Vector2.Lerp(SkyGlowPosition, other.SkyGlowPosition, progress),
        Stars = float.Lerp(Stars, other.Stars, progress),
        LightShafts = float.Lerp(LightShafts, other.LightShafts, progress),
        Aurora = float.Lerp(Aurora, other.Aurora, progress),
        Caustics = float.Lerp(Caustics, other.Caustics, progress),
        Vignette = float.Lerp(Vignette, other.Vignette, progress),
    };

    /// <summary>The same light under the sky of another mood: for what a room's windows show.</summary>
    public LightingPreset WithSky(LightingPreset sky) => sky with
    {
        SunDirection = SunDirection,
        SunLight = SunLight,
        SkyLight = SkyLight,
        SideLight = SideLight,
        GroundLight = GroundLight,
        FogRange = FogRange,
        LampLight = LampLight,
        Lamps = Lamps,
        Caustics = Caustics,
        Vignette = Vignette,
    };

    IEnumerable<PointLight> Dimmed(float progress) =>
        Lamps.Where(_ => progress > .01f).Select(lamp => lamp with { Light = lamp.Light * progress });
}
