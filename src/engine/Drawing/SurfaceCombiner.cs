namespace Toybox;

/// <summary>Combines all material properties of a renderer into a <see cref="Surface"/>.</summary>
static class SurfaceCombiner
{
    const float PlasticSmoothness = .7f;
    const float PlasticSheen = .078f;
    const float MaxSheen = 6;
    const float MaxGloss = 1.4f;

    static readonly RgbaColour mud = new Colour(0x7A5230);
    static readonly RgbaColour grey = new(.6f, .6f, .62f);

    /// <summary>Combines a renderer's own properties with those of its material.</summary>
    /// <param name="instanceNumber">Serial number of the renderer, which determines its dirt pattern.</param>
    public static Surface Combine(in LayeredProperties properties, int instanceNumber)
    {
        var material = new InstanceMaterial(
            Dirt: GetLayer(properties, Surface.DirtColour, mud, Surface.DirtAmount),
            Blend: GetLayer(properties, Surface.BlendColour, grey, Surface.BlendAmount),
            GetGloss(properties),
            properties.GetFloat(Surface.Saturation, defaultValue: 1),
            GetDirtOffset(instanceNumber),
            GetSheen(properties));
        return new Surface
        {
            Tint = properties.GetColour(Surface.Colour),
            Opacity = properties.GetFloat(Surface.Alpha, defaultValue: 1),
            Texture = properties.GetTexture(Surface.Decal),
            TextureArea = GetDecalArea(properties),
            LineTextureOffset = properties.GetFloat(Surface.TextureOffset, defaultValue: 0),
            InstanceMaterial = material,
            HasInstanceMaterial = material.HasVisibleEffect,
        };
    }

    // Returns the linear colour of a surface layer, such as dirt. The W component is the amount of the layer, from 0 to 1.
    static Vector4 GetLayer(in LayeredProperties properties, PropertyId colour, RgbaColour defaultColour, PropertyId amount) =>
        new((properties.GetColour(colour) ?? defaultColour).LinearRgb, properties.GetFloat(amount, defaultValue: 0));

    static float GetGloss(in LayeredProperties properties)
    {
        float relativeSmoothness = properties.GetFloat(Surface.Smoothness, PlasticSmoothness) / PlasticSmoothness;
        var highlight = properties.GetColour(Surface.SpecularColour) ?? RgbaColour.White;
        return Math.Clamp(relativeSmoothness, 0, MaxGloss) * GetBrightness(highlight);
    }

    static float GetSheen(in LayeredProperties properties)
    {
        if (properties.GetColour(Surface.SheenColour) is not { } sheen) return 1;
        return MathF.Min(sheen.Alpha / PlasticSheen * GetBrightness(sheen), MaxSheen);
    }

    static float GetBrightness(RgbaColour colour) => Math.Clamp((colour.Red + colour.Green + colour.Blue) / 3, 0, 1);

    // Returns the area of the texture that is used as a decal. The offset in the properties starts at the lower left corner.
    static TextureArea GetDecalArea(in LayeredProperties properties)
    {
        var scale = properties.GetVector(Surface.DecalScale) ?? Vector4.One;
        var offset = properties.GetVector(Surface.DecalOffset) ?? Vector4.Zero;
        return new(offset.X, 1 - offset.Y - scale.Y, scale.X, scale.Y);
    }

    // Moves the dirt pattern, so that neighbouring objects do not have the same stains.
    static float GetDirtOffset(int instanceNumber)
    {
        const int PatternCount = 97;
        const float PatternDistance = .37f;
        return instanceNumber % PatternCount * PatternDistance;
    }
}
