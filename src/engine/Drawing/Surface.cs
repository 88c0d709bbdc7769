namespace Toybox;

/// <summary>
/// Names of the values that models and flat renderers understand in <see cref="MaterialProperties"/>, and their combined result. Models
/// that differ only in these values are still drawn in one call.
/// </summary>
public readonly record struct Surface
{
    /// <summary>Colour that tints flat renderers, and the parts of models that are painted with <see cref="Paint.Tinted"/>.</summary>
    public static readonly PropertyId Colour = "_Color";

    /// <summary>Texture that is printed on a model, or replaces that of a flat renderer.</summary>
    public static readonly PropertyId Decal = "_MainTex";

    /// <summary>Size of the part of <see cref="Decal"/> that is shown, from 0 to 1.</summary>
    public static readonly PropertyId DecalScale = "_MainTex_Scale";

    /// <summary>Lower left corner of the part of <see cref="Decal"/> that is shown, from 0 to 1.</summary>
    public static readonly PropertyId DecalOffset = "_MainTex_Offset";

    /// <summary>Smoothness: 0 for rubber, 0.7 for moulded plastic.</summary>
    public static readonly PropertyId Smoothness = "_Smoothness";

    /// <summary>Colour of highlights: white for plastic, dark grey for dull materials.</summary>
    public static readonly PropertyId SpecularColour = "_SpecularColor";

    /// <summary>Colour of the soft glow around the sharp highlight, with its strength as alpha. Plastic has 0.078.</summary>
    public static readonly PropertyId SheenColour = "_SpecularColor2";

    /// <summary>
    /// Direction toward the light that all highlights come from, for <see cref="PaintMaterial.Global"/>. By default, they come from the
    /// sun.
    /// </summary>
    public static readonly PropertyId SpecularDirection = "_FakeSpecularLightDirection";

    /// <summary>
    /// Colour of the light that all highlights come from, for <see cref="PaintMaterial.Global"/>. Middle grey leaves it unchanged.
    /// </summary>
    public static readonly PropertyId SpecularLight = "_FakeSpecularLightColor";

    /// <summary>Amount of mud or another kind of dirt, from 0 to 1.</summary>
    public static readonly PropertyId DirtAmount = "_DirtAmount";

    /// <summary>Colour of the dirt; by default, mud.</summary>
    public static readonly PropertyId DirtColour = "_DirtColor";

    /// <summary>How much the whole surface is blended with <see cref="BlendColour"/>, from 0 to 1.</summary>
    public static readonly PropertyId BlendAmount = "_BlendAmount";

    /// <summary>Colour that the whole surface is blended with; by default, grey.</summary>
    public static readonly PropertyId BlendColour = "_BlendColor";

    /// <summary>Saturation: 0 for grey, 1 for the original colours. Higher values are brighter.</summary>
    public static readonly PropertyId Saturation = "_ColorAmount";

    /// <summary>Opacity, which is multiplied by the alpha of the colour.</summary>
    public static readonly PropertyId Alpha = "_Alpha";

    /// <summary>Offset of the texture along a line, in repetitions.</summary>
    public static readonly PropertyId TextureOffset = "_TileOffset";

    const float Plastic = .7f;
    const float PlasticSheen = .078f;
    const float MaxSheen = 6;
    const float MaxGloss = 1.4f;
    const float MinVisibleDifference = .01f;

    static readonly Tint mud = new Colour(0x7A5230);

    internal static readonly Surface Plain =
        new() { Opacity = 1, Window = new(0, 0, 1, 1), InstanceMaterial = new(default, default, 1, 1) };

    /// <summary>Colour that replaces a model's own colour or is multiplied by that of a flat renderer. Null if it is not set.</summary>
    internal Tint? Tint { get; private init; }

    internal float Opacity { get; private init; }

    internal Texture? Texture { get; private init; }

    /// <summary>Part of the texture that is shown: upper left corner and size, from 0 to 1.</summary>
    internal Vector4 Window { get; private init; }

    /// <summary>Offset of the texture along a line, in repetitions.</summary>
    internal float Slide { get; private init; }

    /// <summary>Values that are uploaded for each instance of a model.</summary>
    internal InstanceMaterial InstanceMaterial { get; private init; }

    /// <summary>Whether <see cref="InstanceMaterial"/> differs from that of a plain surface.</summary>
    internal bool HasInstanceMaterial { get; private init; }

    /// <summary>Combines the values of a renderer and of its material.</summary>
    /// <param name="own">The renderer's own values, which come first, or null.</param>
    /// <param name="shared">The material's values, or null.</param>
    /// <param name="number">Number of the renderer, so that no two renderers are muddy in the same places.</param>
    internal static Surface Combine(MaterialProperties? own, MaterialProperties? shared, int number)
    {
        float dirt = Number(DirtAmount, 0);
        float blend = Number(BlendAmount, 0);
        float specularBrightness = Brightness(Colour(SpecularColour, Toybox.Tint.White));
        float gloss = Math.Clamp(Number(Smoothness, Plastic) / Plastic, 0, MaxGloss) * specularBrightness;
        float sheen = 1;
        if (SourceOf(SheenColour)?.Tint(SheenColour) is { } sheenColour)
            sheen = MathF.Min(sheenColour.Alpha / PlasticSheen * Brightness(sheenColour), MaxSheen);
        float saturation = Number(Saturation, 1);
        var dirtColour = Colour(DirtColour, mud).LinearRgb;
        var blendColour = Colour(BlendColour, new(.6f, .6f, .62f)).LinearRgb;
        float pattern = number % 97 * .37f;
        var scale = SourceOf(DecalScale)?.Vector(DecalScale) ?? new(1, 1, 0, 0);
        var offset = SourceOf(DecalOffset)?.Vector(DecalOffset) ?? default;
        return new()
        {
            Tint = SourceOf(Surface.Colour)?.Tint(Surface.Colour),
            Opacity = Number(Alpha, 1),
            Texture = SourceOf(Decal)?.Texture(Decal),
            Window = new(offset.X, 1 - offset.Y - scale.Y, scale.X, scale.Y),
            Slide = Number(TextureOffset, 0),
            HasInstanceMaterial = dirt > 0 || blend > 0 || DiffersFromOne(gloss) || DiffersFromOne(sheen) || saturation != 1,
            InstanceMaterial = new(new(dirtColour, dirt), new(blendColour, blend), gloss, saturation, pattern, sheen),
        };

        MaterialProperties? SourceOf(PropertyId id)
        {
            if (own is not null && own.Has(id)) return own;
            return shared is not null && shared.Has(id) ? shared : null;
        }

        float Number(PropertyId id, float defaultValue) => SourceOf(id)?.Number(id) ?? defaultValue;

        Tint Colour(PropertyId id, Tint defaultValue) => SourceOf(id)?.Tint(id) ?? defaultValue;

        static float Brightness(Tint tint) => Math.Clamp((tint.Red + tint.Green + tint.Blue) / 3, 0, 1);

        static bool DiffersFromOne(float factor) => MathF.Abs(factor - 1) > MinVisibleDifference;
    }
}
