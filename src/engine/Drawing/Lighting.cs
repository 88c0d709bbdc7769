namespace Toybox;

/// <summary>
/// Current lighting for a camera: a <see cref="LightingPreset"/>, or a blend of two while the camera moves between lighting zones.
/// </summary>
sealed class Lighting
{
    // Range of the progress between two zones, from 0 to 1, in which one preset fades into the other.
    const float FadeStart = .2f;
    const float FadeEnd = .8f;

    readonly ActiveLamps lamps = new();

    /// <summary>Unit vector towards the sun.</summary>
    public Vector3 SunDirection { get; private set; }
    public Vector3 SunLight { get; private set; }

    /// <summary>
    /// Unit vector towards the light source of specular highlights: the sun, unless <see cref="ShaderMaterial.Global"/> sets another one.
    /// </summary>
    public Vector3 SpecularDirection { get; private set; }
    public Vector3 SpecularLight { get; private set; }

    public Vector3 SkyLight { get; private set; }
    public Vector3 SideLight { get; private set; }
    public Vector3 GroundLight { get; private set; }
    public Vector3 FogColour { get; private set; }
    public Vector2 FogRange { get; private set; }
    public Vector3 LampLight { get; private set; }

    public SkyLighting Sky { get; private set; }

    public float Caustics { get; private set; }
    public float Vignette { get; private set; }

    /// <summary>Active point lights, in world space. At most four.</summary>
    public IReadOnlyList<PointLight> Lamps => lamps.All;

    /// <summary>Projector that lights the scene, such as a disco ball, or null if there is none.</summary>
    public Projector? Projector { get; private set; }

    /// <summary>World-space bounds within which objects cast shadows. They follow the camera.</summary>
    public Bounds ShadowBounds { get; private set; }

    /// <inheritdoc cref="Scene.ToyScale"/>
    public float ToyScale { get; private set; } = 1;

    /// <inheritdoc cref="LightingZone.FollowOffset"/>
    public Vector3 FollowOffset { get; private set; }

    /// <summary>Updates the lighting for a camera at its current position.</summary>
    public void Update(Camera camera)
    {
        var (zone, nextZone, zoneProgress) = LightingZone.FindZonesAround(camera);
        ToyScale = zone?.Object.Scene.ToyScale ?? 1;
        FollowOffset = zone?.FollowOffset ?? default;
        var from = zone?.Lighting ?? LightingPresets.Day;
        var to = nextZone?.Lighting ?? from;
        float fade = Blend.SmoothStep(Math.Clamp((zoneProgress - FadeStart) / (FadeEnd - FadeStart), 0, 1));

        Mix(from, to, fade);
        FogRange += new Vector2(FollowOffset.Z, 0);
        UpdateSpecularLight();
        ShadowBounds = MixShadowBounds(zone, nextZone, zoneProgress);

        lamps.Clear();
        if (zone is not null) lamps.Add(zone, from, 1 - fade, ToyScale);
        if (nextZone is not null) lamps.Add(nextZone, to, fade, ToyScale);
        lamps.AddGlows(camera, ShadowBounds);
        Projector = Projector.FindFor(camera, ShadowBounds);
    }

    static Bounds MixShadowBounds(LightingZone? zone, LightingZone? nextZone, float progress)
    {
        if (zone is null) return default;
        var from = zone.ShadowBoundsInWorld;
        if (nextZone is null) return from;
        var to = nextZone.ShadowBoundsInWorld;
        return new(Vector3.Lerp(from.Min, to.Min, progress), Vector3.Lerp(from.Max, to.Max, progress));
    }

    void Mix(LightingPreset from, LightingPreset to, float progress)
    {
        SunDirection = Vector3.Normalize(Lerp(from.SunDirection, to.SunDirection));
        SunLight = Lerp(from.SunLight, to.SunLight);
        SkyLight = Lerp(from.SkyLight, to.SkyLight);
        SideLight = Lerp(from.SideLight, to.SideLight);
        GroundLight = Lerp(from.GroundLight, to.GroundLight);
        FogColour = Lerp(from.FogColour.LinearRgb, to.FogColour.LinearRgb);
        FogRange = Vector2.Lerp(from.FogRange, to.FogRange, progress);
        LampLight = Lerp(from.LampLight, to.LampLight);
        Sky = SkyLighting.Mix(from, to, progress);
        Caustics = float.Lerp(from.Caustics, to.Caustics, progress);
        Vignette = float.Lerp(from.Vignette, to.Vignette, progress);

        Vector3 Lerp(Vector3 a, Vector3 b) => Vector3.Lerp(a, b, progress);
    }

    void UpdateSpecularLight()
    {
        SpecularDirection = SunDirection;
        SpecularLight = SunLight;
        var direction = ShaderMaterial.Global.GetVector(Surface.SpecularDirection).AsVector3().Normalized();
        if (direction == Vector3.Zero) return;
        SpecularDirection = direction;
        SpecularLight = SunLight * 2 * ShaderMaterial.Global.GetVector(Surface.SpecularLight).AsVector3();
    }
}
