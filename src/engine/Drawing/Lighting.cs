namespace Toybox;

/// <summary>
/// The light that falls on a camera's picture: a mood, or two that melt while the camera goes from one stage to the next.
/// </summary>
sealed class Lighting
{
    // Close to a stage its own mood reigns; they melt on the way between.
    const float FadeStart = .2f;
    const float FadeEnd = .8f;

    const int MaxLamps = 4;

    readonly List<PointLight> lamps = [];

    public Vector3 SunDirection { get; private set; }
    public Vector3 SunLight { get; private set; }

    /// <summary>What things gleam in.</summary>
    public Vector3 SpecularDirection { get; private set; }
    public Vector3 SpecularLight { get; private set; }

    public Vector3 SkyLight { get; private set; }
    public Vector3 SideLight { get; private set; }
    public Vector3 GroundLight { get; private set; }
    public Vector3 SkyTop { get; private set; }
    public Vector3 SkyMiddle { get; private set; }
    public Vector3 SkyBottom { get; private set; }
    public Vector3 FogColour { get; private set; }
    public Vector2 FogRange { get; private set; }
    public Vector3 LampLight { get; private set; }

    public float SkyBottomOffset { get; private set; }
    public Vector3 SkyGlow { get; private set; }
    public Vector2 SkyGlowPosition { get; private set; }

    /// <summary>Stars, shafts and polar lights.</summary>
    public Vector3 SkyEffects { get; private set; }
    public float Caustics { get; private set; }
    public float Vignette { get; private set; }

    /// <summary>In the world.</summary>
    public IReadOnlyList<PointLight> Lamps => lamps;

    /// <summary>The one that throws its spots here, if any.</summary>
    public Projector? Projector { get; private set; }

    /// <summary>The space whose toys throw shadows. It goes along with the camera.</summary>
    public Bounds ShadowBounds { get; private set; }

    /// <inheritdoc cref="Scene.ToySize"/>
    public float ToySize { get; private set; } = 1;

    /// <inheritdoc cref="LightingZone.Shift"/>
    public Vector3 Shift { get; private set; }

    /// <summary>Takes what falls on the world of a camera, where that stands.</summary>
    public void Take(Camera camera)
    {
        var (here, next, way) = LightingZone.ZonesAround(camera);
        ToySize = here?.Object.Scene.ToySize ?? 1;
        Shift = here?.Shift ?? default;
        LightingPreset from = here?.Lighting ?? LightingPresets.Day;
        LightingPreset to = next?.Lighting ?? from;
        float progress = Math.Clamp((way - FadeStart) / (FadeEnd - FadeStart), 0, 1);
        progress = progress * progress * (3 - 2 * progress);

        SunDirection = Vector3.Normalize(Mix(from.SunDirection, to.SunDirection));
        SunLight = Mix(from.SunLight, to.SunLight);
        (SpecularDirection, SpecularLight) = (SunDirection, SunLight);
        if (PaintMaterial.Global.Vector(Surface.SpecularDirection).AsVector3().Normalized() is var gleam && gleam != Vector3.Zero)
            (SpecularDirection, SpecularLight) = (gleam, SunLight * 2 * PaintMaterial.Global.Vector(Surface.SpecularLight).AsVector3());
        SkyLight = Mix(from.SkyLight, to.SkyLight);
        SideLight = Mix(from.SideLight, to.SideLight);
        GroundLight = Mix(from.GroundLight, to.GroundLight);
        SkyTop = Mix(from.SkyTop.LinearRgb, to.SkyTop.LinearRgb);
        SkyMiddle = Mix(from.SkyMiddle.LinearRgb, to.SkyMiddle.LinearRgb);
        SkyBottom = Mix(from.SkyBottom.LinearRgb, to.SkyBottom.LinearRgb);
        FogColour = Mix(from.FogColour.LinearRgb, to.FogColour.LinearRgb);
        FogRange = Vector2.Lerp(from.FogRange, to.FogRange, progress) + new Vector2(Shift.Z, 0);
        LampLight = Mix(from.LampLight, to.LampLight);
        SkyBottomOffset = float.Lerp(from.SkyBottomOffset, to.SkyBottomOffset, progress);
        SkyGlow = Mix(from.SkyGlow, to.SkyGlow);
        SkyGlowPosition = Vector2.Lerp(from.SkyGlowPosition, to.SkyGlowPosition, progress);
        SkyEffects = Mix(new(from.Stars, from.LightShafts, from.Aurora), new(to.Stars, to.LightShafts, to.Aurora));
        Caustics = float.Lerp(from.Caustics, to.Caustics, progress);
        Vignette = float.Lerp(from.Vignette, to.Vignette, progress);
        ShadowBounds = here is null ? default : here.ShadowBoundsInWorld;
        if (next is not null)
            ShadowBounds = new(Vector3.Lerp(ShadowBounds.Min, next.ShadowBoundsInWorld.Min, way),
                Vector3.Lerp(ShadowBounds.Max, next.ShadowBoundsInWorld.Max, way));

        lamps.Clear();
        if (here is not null) Light(here, from, 1 - progress);
        if (next is not null) Light(next, to, progress);
        for (int i = 0; i < Glow.All.Count && lamps.Count < MaxLamps; i++)
            if (Glow.All[i].Lamp is { Range: > 0 } lamp && lamp.Light != Vector3.Zero && ShadowBounds.Distance(lamp.Position) < lamp.Range
                && camera.SharesWorldWith(Glow.All[i].Object)) lamps.Add(lamp);
        Projector = null;
        for (int i = 0; i < Projector.All.Count; i++)
            if (Projector.All[i] is { Intensity: > 0 } projector && ShadowBounds.Distance(projector.Transform.Position) < projector.Range
                && camera.SharesWorldWith(projector.Object))
                Projector = projector;

        Vector3 Mix(Vector3 a, Vector3 b) => Vector3.Lerp(a, b, progress);
    }

    void Light(LightingZone zone, LightingPreset mood, float strength)
    {
        for (int i = 0; i < mood.Lamps.Count && lamps.Count < MaxLamps && strength > .01f; i++)
            lamps.Add(new(zone.ToWorld(mood.Lamps[i].Position), mood.Lamps[i].Range * ToySize, mood.Lamps[i].Light * strength));
    }
}
