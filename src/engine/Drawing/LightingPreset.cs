namespace Toybox;

/// <summary>Lighting of a scene: sun, ambient light, sky, fog and lamps. Light colours are in linear RGB.</summary>
public sealed record LightingPreset
{
    const float MinLampStrength = .01f;

    /// <summary>Unit vector towards the sun.</summary>
    public Vector3 SunDirection { get; init; } = Vector3.Normalize(new(-.52f, .78f, -.72f));
    public Vector3 SunLight { get; init; } = new(1.12f, 1f, .80f);

    /// <summary>Colour of the ambient light from above, in linear RGB.</summary>
    public Vector3 SkyLight { get; init; } = new(.42f, .50f, .64f);

    /// <summary>Colour of the ambient light from the horizon, in linear RGB.</summary>
    public Vector3 SideLight { get; init; } = new(.40f, .42f, .48f);

    /// <summary>Colour of the ambient light from below, as reflected by the ground, in linear RGB.</summary>
    public Vector3 GroundLight { get; init; } = new(.32f, .29f, .15f);

    public Colour SkyTop { get; init; } = new(0x5DB7EE);
    public Colour SkyMiddle { get; init; } = new(0xA6DDF7);
    public Colour SkyBottom { get; init; } = new(0xFFF3D6);
    public Colour FogColour { get; init; } = new(0xCFE9F2);

    /// <summary>Fog range, in units: the Z coordinate where the fog starts (X), and the distance from there to full fog (Y).</summary>
    public Vector2 FogRange { get; init; } = new(12, 90);

    /// <summary>
    /// Colour of the light from lamps and lit windows, in linear RGB. Black while they are off, for example during the day.
    /// </summary>
    public Vector3 LampLight { get; init; }

    public IReadOnlyList<PointLight> Lamps { get; init; } = [];

    /// <summary>
    /// How far below the horizon the sky gradient starts, as a fraction of the image height. Increase it where no hills cover the horizon.
    /// </summary>
    public float SkyBottomOffset { get; init; }

    /// <summary>Colour of the glow in the sky around a low sun or the moon, in linear RGB.</summary>
    public Vector3 SkyGlow { get; init; }

    /// <summary>Position of <see cref="SkyGlow"/> relative to the centre of the image, in image heights.</summary>
    public Vector2 SkyGlowPosition { get; init; } = new(-.45f, .15f);

    /// <summary>Brightness of twinkling stars, from 0 to 1.</summary>
    public float Stars { get; init; }

    /// <summary>Brightness of the light shafts (god rays) that radiate from <see cref="SkyGlowPosition"/>, from 0 to 1.</summary>
    public float LightShafts { get; init; }

    /// <summary>Brightness of a green and violet aurora, from 0 to 1.</summary>
    public float Aurora { get; init; }

    /// <summary>Brightness of caustics, the moving light pattern on objects under water, from 0 to 1.</summary>
    public float Caustics { get; init; }

    /// <summary>Strength of the vignette, which darkens the corners of the image, from 0 to 1. The sky is not affected.</summary>
    public float Vignette { get; init; }

    /// <summary>Blends this lighting preset with another.</summary>
    /// <param name="progress">0 for this preset, 1 for the other.</param>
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
        Lamps = MixLamps(other, progress),
        SkyBottomOffset = float.Lerp(SkyBottomOffset, other.SkyBottomOffset, progress),
        SkyGlow = Vector3.Lerp(SkyGlow, other.SkyGlow, progress),
        SkyGlowPosition = Vector2.Lerp(SkyGlowPosition, other.SkyGlowPosition, progress),
        Stars = float.Lerp(Stars, other.Stars, progress),
        LightShafts = float.Lerp(LightShafts, other.LightShafts, progress),
        Aurora = float.Lerp(Aurora, other.Aurora, progress),
        Caustics = float.Lerp(Caustics, other.Caustics, progress),
        Vignette = float.Lerp(Vignette, other.Vignette, progress),
    };

    /// <summary>Returns a copy of this preset with the sky of another, for example for a room with a view of the night sky.</summary>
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

    IReadOnlyList<PointLight> MixLamps(LightingPreset other, float progress)
    {
        bool areSame = Lamps == other.Lamps || Lamps.Count + other.Lamps.Count == 0;
        return areSame ? Lamps : [.. DimmedLamps(1 - progress), .. other.DimmedLamps(progress)];
    }

    IEnumerable<PointLight> DimmedLamps(float strength) =>
        Lamps.Where(_ => strength > MinLampStrength).Select(lamp => lamp with { Light = lamp.Light * strength });
}
