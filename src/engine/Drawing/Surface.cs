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

    /// <summary>Texture that is printed on a model, or replaces the texture of a flat renderer.</summary>
    public static readonly PropertyId Decal = "_MainTex";

    /// <summary>Size of the visible part of <see cref="Decal"/>, as fractions of the texture.</summary>
    public static readonly PropertyId DecalScale = "_MainTex_Scale";

    /// <summary>Lower left corner of the visible part of <see cref="Decal"/>, as fractions of the texture.</summary>
    public static readonly PropertyId DecalOffset = "_MainTex_Offset";

    /// <summary>Smoothness, from 0 (rubber) to 0.7 (moulded plastic).</summary>
    public static readonly PropertyId Smoothness = "_Smoothness";

    /// <summary>Colour of specular highlights: white for plastic, dark grey for matt materials.</summary>
    public static readonly PropertyId SpecularColour = "_SpecularColor";

    /// <summary>
    /// Colour of the soft glow around specular highlights, with its strength as alpha. The strength for plastic is 0.078.
    /// </summary>
    public static readonly PropertyId SheenColour = "_SpecularColor2";

    /// <summary>
    /// Direction towards the light that causes all specular highlights, by default the sun. Used in <see cref="ShaderMaterial.Global"/>.
    /// </summary>
    public static readonly PropertyId SpecularDirection = "_FakeSpecularLightDirection";

    /// <summary>
    /// Shader property for the colour of the light that causes all specular highlights. Mid-grey leaves the highlights unchanged. Set on
    /// <see cref="ShaderMaterial.Global"/>.
    /// </summary>
    public static readonly PropertyId SpecularLight = "_FakeSpecularLightColor";

    /// <summary>Amount of mud or another kind of dirt, from 0 to 1.</summary>
    public static readonly PropertyId DirtAmount = "_DirtAmount";

    /// <summary>Colour of the dirt. By default, the colour of mud.</summary>
    public static readonly PropertyId DirtColour = "_DirtColor";

    /// <summary>Amount by which the whole surface is blended with <see cref="BlendColour"/>, from 0 to 1.</summary>
    public static readonly PropertyId BlendAmount = "_BlendAmount";

    /// <summary>Colour with which the whole surface is blended. By default, grey.</summary>
    public static readonly PropertyId BlendColour = "_BlendColor";

    /// <summary>Saturation: 0 for grey, 1 for the original colours. Values above 1 make the colours more vivid.</summary>
    public static readonly PropertyId Saturation = "_ColorAmount";

    /// <summary>Opacity from 0 to 1, which is multiplied by the alpha of the colour.</summary>
    public static readonly PropertyId Alpha = "_Alpha";

    /// <summary>Texture offset along a line, where 1 is one full repeat of the texture.</summary>
    public static readonly PropertyId TextureOffset = "_TileOffset";

    const float PlasticSmoothness = .7f;
    const float PlasticSheen = .078f;
    const float MaxSheen = 6;
    const float MaxGloss = 1.4f;
    const float MinVisibleDifference = .01f;

    static readonly RgbaColour mud = new Colour(0x7A5230);

    internal static readonly Surface Plain =
        new() { Opacity = 1, TextureArea = new(0, 0, 1, 1), InstanceMaterial = new(default, default, 1, 1) };

    /// <summary>
    /// Colour that replaces the colour of a model, or is multiplied by the colour of a flat renderer. Null if it is not set.
    /// </summary>
    internal RgbaColour? Tint { get; private init; }

    internal float Opacity { get; private init; }

    internal Texture? Texture { get; private init; }

    /// <summary>Visible part of the texture: upper left corner and size, as fractions.</summary>
    internal Vector4 TextureArea { get; private init; }

    /// <summary>Offset of the texture along a line, in repetitions of the texture.</summary>
    internal float LineTextureOffset { get; private init; }

    /// <summary>Per-instance data that is uploaded to the GPU for each renderer of a model.</summary>
    internal InstanceMaterial InstanceMaterial { get; private init; }

    /// <summary>Whether <see cref="InstanceMaterial"/> differs from the default.</summary>
    internal bool HasInstanceMaterial { get; private init; }

    /// <summary>Combines the properties of a renderer with those of its material.</summary>
    /// <param name="own">Properties of the renderer, which take precedence, or null.</param>
    /// <param name="shared">Properties of the material, or null.</param>
    /// <param name="instanceNumber">Number of the renderer, by which the pattern of the dirt varies.</param>
    internal static Surface Combine(MaterialProperties? own, MaterialProperties? shared, int instanceNumber)
    {
        float dirt = FloatOf(DirtAmount, defaultValue: 0);
        float blend = FloatOf(BlendAmount, defaultValue: 0);
        float gloss = GetGloss();
        float sheen = GetSheen();
        float saturation = FloatOf(Saturation, defaultValue: 1);
        var dirtColour = ColourOf(DirtColour, mud).LinearRgb;
        var blendColour = ColourOf(BlendColour, new(.6f, .6f, .62f)).LinearRgb;
        var scale = SourceOf(DecalScale)?.GetVector(DecalScale) ?? new(1, 1, 0, 0);
        var offset = SourceOf(DecalOffset)?.GetVector(DecalOffset) ?? default;
        return new()
        {
            Tint = SourceOf(Colour)?.GetColour(Colour),
            Opacity = FloatOf(Alpha, defaultValue: 1),
            Texture = SourceOf(Decal)?.GetTexture(Decal),
            TextureArea = new(offset.X, 1 - offset.Y - scale.Y, scale.X, scale.Y),
            LineTextureOffset = FloatOf(TextureOffset, defaultValue: 0),
            HasInstanceMaterial = dirt > 0 || blend > 0 || DiffersFromOne(gloss) || DiffersFromOne(sheen) || saturation != 1,
            InstanceMaterial = new(new(dirtColour, dirt), new(blendColour, blend), gloss, saturation, GetDirtOffset(instanceNumber), sheen),
        };

        float GetGloss()
        {
            float relativeSmoothness = FloatOf(Smoothness, PlasticSmoothness) / PlasticSmoothness;
            return Math.Clamp(relativeSmoothness, 0, MaxGloss) * Brightness(ColourOf(SpecularColour, RgbaColour.White));
        }

        float GetSheen()
        {
            if (SourceOf(SheenColour)?.GetColour(SheenColour) is not { } sheenColour) return 1;
            return MathF.Min(sheenColour.Alpha / PlasticSheen * Brightness(sheenColour), MaxSheen);
        }

        MaterialProperties? SourceOf(PropertyId id)
        {
            if (own is not null && own.Has(id)) return own;
            return shared is not null && shared.Has(id) ? shared : null;
        }

        float FloatOf(PropertyId id, float defaultValue) => SourceOf(id)?.GetFloat(id) ?? defaultValue;

        RgbaColour ColourOf(PropertyId id, RgbaColour defaultValue) => SourceOf(id)?.GetColour(id) ?? defaultValue;

        static float Brightness(RgbaColour tint) => Math.Clamp((tint.Red + tint.Green + tint.Blue) / 3, 0, 1);

        static bool DiffersFromOne(float factor) => MathF.Abs(factor - 1) > MinVisibleDifference;
    }

    // Moves the dirt pattern, so that neighbouring objects do not have the same stains.
    static float GetDirtOffset(int instanceNumber)
    {
        const int PatternCount = 97;
        const float PatternDistance = .37f;
        return instanceNumber % PatternCount * PatternDistance;
    }
}
