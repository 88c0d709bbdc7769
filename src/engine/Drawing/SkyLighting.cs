namespace Toybox;

/// <summary>Sky colours and effects of a <see cref="LightingPreset"/>, or a blend of two presets. Colours are in linear RGB.</summary>
readonly record struct SkyLighting
{
    public Vector3 Top { get; private init; }
    public Vector3 Middle { get; private init; }
    public Vector3 Bottom { get; private init; }

    /// <inheritdoc cref="LightingPreset.SkyBottomOffset"/>
    public float BottomOffset { get; private init; }

    /// <inheritdoc cref="LightingPreset.SkyGlow"/>
    public Vector3 Glow { get; private init; }

    /// <inheritdoc cref="LightingPreset.SkyGlowPosition"/>
    public Vector2 GlowPosition { get; private init; }

    /// <summary>Intensity of the stars (X), light shafts (Y) and aurora (Z).</summary>
    public Vector3 Effects { get; private init; }

    public bool HasStars => Effects.X > 0;

    public bool HasLightShafts => Effects.Y > 0;

    public bool HasAurora => Effects.Z > 0;

    /// <summary>Blends the skies of two presets.</summary>
    /// <param name="progress">0 for the first preset, 1 for the second.</param>
    public static SkyLighting Mix(LightingPreset from, LightingPreset to, float progress) => new()
    {
        Top = Vector3.Lerp(from.SkyTop.LinearRgb, to.SkyTop.LinearRgb, progress),
        Middle = Vector3.Lerp(from.SkyMiddle.LinearRgb, to.SkyMiddle.LinearRgb, progress),
        Bottom = Vector3.Lerp(from.SkyBottom.LinearRgb, to.SkyBottom.LinearRgb, progress),
        BottomOffset = float.Lerp(from.SkyBottomOffset, to.SkyBottomOffset, progress),
        Glow = Vector3.Lerp(from.SkyGlow, to.SkyGlow, progress),
        GlowPosition = Vector2.Lerp(from.SkyGlowPosition, to.SkyGlowPosition, progress),
        Effects = Vector3.Lerp(GetEffects(from), GetEffects(to), progress),
    };

    static Vector3 GetEffects(LightingPreset preset) => new(preset.Stars, preset.LightShafts, preset.Aurora);
}
