namespace Toybox;

/// <summary>
/// Material properties that models and flat renderers support, and their combined values. Models that differ only in these properties are
/// still drawn with one call.
/// </summary>
public readonly record struct Surface
{
    /// <summary>
    /// Shader property for the colour of flat renderers, and of model parts that are painted with <see cref="Paint.Tinted"/>.
    /// </summary>
    public static readonly PropertyId Colour = "_Color";

    /// <summary>Shader property for the texture that is printed on a model, or replaces the texture of a flat renderer.</summary>
    public static readonly PropertyId Decal = "_MainTex";

    /// <summary>Shader property for the size of the visible part of <see cref="Decal"/>, as fractions of the texture.</summary>
    public static readonly PropertyId DecalScale = "_MainTex_Scale";

    /// <summary>
    /// Shader property for the lower left corner of the visible part of <see cref="Decal"/>, as fractions of the texture.
    /// </summary>
    public static readonly PropertyId DecalOffset = "_MainTex_Offset";

    /// <summary>Shader property for the smoothness, from 0 (rubber) to 0.7 (moulded plastic).</summary>
    public static readonly PropertyId Smoothness = "_Smoothness";

    /// <summary>Shader property for the colour of specular highlights: white for plastic, dark grey for matt materials.</summary>
    public static readonly PropertyId SpecularColour = "_SpecularColor";

    /// <summary>
    /// Shader property for the colour of the sheen, a soft glow around specular highlights, with its strength as alpha. The strength for
    /// plastic is 0.078.
    /// </summary>
    public static readonly PropertyId SheenColour = "_SpecularColor2";

    /// <summary>
    /// Shader property for the direction towards the light that causes all specular highlights, by default the sun. Set on <see
    /// cref="ShaderMaterial.Global"/>.
    /// </summary>
    public static readonly PropertyId SpecularDirection = "_FakeSpecularLightDirection";

    /// <summary>
    /// Shader property for the colour of the light that causes all specular highlights. Mid-grey leaves the highlights unchanged. Set on
    /// <see cref="ShaderMaterial.Global"/>.
    /// </summary>
    public static readonly PropertyId SpecularLight = "_FakeSpecularLightColor";

    /// <summary>Shader property for the amount of mud or another kind of dirt, from 0 to 1.</summary>
    public static readonly PropertyId DirtAmount = "_DirtAmount";

    /// <summary>Shader property for the colour of the dirt. By default, the colour of mud.</summary>
    public static readonly PropertyId DirtColour = "_DirtColor";

    /// <summary>Shader property for the amount by which the whole surface is blended with <see cref="BlendColour"/>, from 0 to 1.</summary>
    public static readonly PropertyId BlendAmount = "_BlendAmount";

    /// <summary>Shader property for the colour with which the whole surface is blended. By default, grey.</summary>
    public static readonly PropertyId BlendColour = "_BlendColor";

    /// <summary>
    /// Shader property for the saturation: 0 for grey, 1 for the original colours. Values above 1 make the colours more vivid.
    /// </summary>
    public static readonly PropertyId Saturation = "_ColorAmount";

    /// <summary>Shader property for the opacity from 0 to 1, which is multiplied by the alpha of the colour.</summary>
    public static readonly PropertyId Alpha = "_Alpha";

    /// <summary>Shader property for the texture offset along a line, where 1 is one full repeat of the texture.</summary>
    public static readonly PropertyId TextureOffset = "_TileOffset";

    const float PlasticSmoothness = .7f;
    const float PlasticSheen = .078f;
    const float MaxSheen = 6;
    const float MaxGloss = 1.4f;

    static readonly RgbaColour mud = new Colour(0x7A5230);
    static readonly RgbaColour grey = new(.6f, .6f, .62f);

    internal static readonly Surface Plain =
        new() { Opacity = 1, TextureArea = TextureArea.Whole, InstanceMaterial = InstanceMaterial.Default };

    /// <summary>
    /// Colour that replaces the colour of a model, or is multiplied by the colour of a flat renderer. Null if it is not set.
    /// </summary>
    internal RgbaColour? Tint { get; private init; }

    internal float Opacity { get; private init; }

    internal Texture? Texture { get; private init; }

    /// <summary>Area of the texture that is shown.</summary>
    internal TextureArea TextureArea { get; private init; }

    /// <summary>Offset of the texture along a line, in repetitions of the texture.</summary>
    internal float LineTextureOffset { get; private init; }

    /// <summary>Per-instance data that is uploaded to the GPU for each renderer of a model.</summary>
    internal InstanceMaterial InstanceMaterial { get; private init; }

    /// <summary>Whether <see cref="InstanceMaterial"/> visibly differs from the default material.</summary>
    internal bool HasInstanceMaterial { get; private init; }

    /// <summary>Returns the visible area of a texture, in texture coordinates of its uncropped source.</summary>
    internal TextureArea GetPrintedArea(Texture texture) => texture.SourceArea.Part(TextureArea);

    /// <summary>Creates the surface of a renderer from its own properties and those of its material.</summary>
    /// <param name="instanceNumber">Number of the renderer. Renderers with different numbers have different patterns of dirt.</param>
    internal static Surface Combine(in LayeredProperties properties, int instanceNumber)
    {
        var material = new InstanceMaterial(
            Dirt: GetLayer(properties, DirtColour, mud, DirtAmount),
            Blend: GetLayer(properties, BlendColour, grey, BlendAmount),
            GetGloss(properties),
            properties.GetFloat(Saturation, defaultValue: 1),
            GetDirtOffset(instanceNumber),
            GetSheen(properties));
        return new()
        {
            Tint = properties.GetColour(Colour),
            Opacity = properties.GetFloat(Alpha, defaultValue: 1),
            Texture = properties.GetTexture(Decal),
            TextureArea = GetDecalArea(properties),
            LineTextureOffset = properties.GetFloat(TextureOffset, defaultValue: 0),
            InstanceMaterial = material,
            HasInstanceMaterial = material.HasVisibleEffect,
        };
    }

    // Returns the linear colour of a surface layer, such as dirt. The W component is the amount of the layer, from 0 to 1.
    static Vector4 GetLayer(in LayeredProperties properties, PropertyId colour, RgbaColour defaultColour, PropertyId amount) =>
        new((properties.GetColour(colour) ?? defaultColour).LinearRgb, properties.GetFloat(amount, defaultValue: 0));

    static float GetGloss(in LayeredProperties properties)
    {
        float relativeSmoothness = properties.GetFloat(Smoothness, PlasticSmoothness) / PlasticSmoothness;
        return Math.Clamp(relativeSmoothness, 0, MaxGloss) * GetBrightness(properties.GetColour(SpecularColour) ?? RgbaColour.White);
    }

    static float GetSheen(in LayeredProperties properties)
    {
        if (properties.GetColour(SheenColour) is not { } sheen) return 1;
        return MathF.Min(sheen.Alpha / PlasticSheen * GetBrightness(sheen), MaxSheen);
    }

    static float GetBrightness(RgbaColour colour) => Math.Clamp((colour.Red + colour.Green + colour.Blue) / 3, 0, 1);

    // Returns the area of the texture that is used as a decal. The offset in the properties starts at the lower left corner.
    static TextureArea GetDecalArea(in LayeredProperties properties)
    {
        var scale = properties.GetVector(DecalScale) ?? Vector4.One;
        var offset = properties.GetVector(DecalOffset) ?? Vector4.Zero;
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
