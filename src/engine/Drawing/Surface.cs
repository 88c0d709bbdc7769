namespace Toybox;

/// <summary>
/// Material properties that models and flat renderers support, and their effective values for a renderer. Models that differ only in these
/// properties still share a draw call.
/// </summary>
public readonly record struct Surface
{
    /// <summary>
    /// Shader property for the colour of flat renderers, and of model parts that are painted with <see cref="Paint.Tinted"/>.
    /// </summary>
    public static readonly PropertyId Colour = "_Color";

    /// <summary>Shader property for the main texture: a decal on a model, or a replacement for the texture of a flat renderer.</summary>
    public static readonly PropertyId Decal = "_MainTex";

    /// <summary>Shader property for the size of the visible part of <see cref="Decal"/>, as fractions of the texture size.</summary>
    public static readonly PropertyId DecalScale = "_MainTex_Scale";

    /// <summary>
    /// Shader property for the lower left corner of the visible part of <see cref="Decal"/>, as fractions of the texture size.
    /// </summary>
    public static readonly PropertyId DecalOffset = "_MainTex_Offset";

    /// <summary>Shader property for the smoothness, from 0 (rubber) to 0.7 (moulded plastic).</summary>
    public static readonly PropertyId Smoothness = "_Smoothness";

    /// <summary>Shader property for the colour of specular highlights: white for plastic, dark grey for matt materials.</summary>
    public static readonly PropertyId SpecularColour = "_SpecularColor";

    /// <summary>
    /// Shader property for the colour of the sheen, a soft glow around specular highlights. Its alpha is the strength, which is 0.078 for
    /// plastic.
    /// </summary>
    public static readonly PropertyId SheenColour = "_SpecularColor2";

    /// <summary>
    /// Shader property for the direction towards the light source of all specular highlights, by default the sun. Set it on
    /// <see cref="ShaderMaterial.Global"/>.
    /// </summary>
    public static readonly PropertyId SpecularDirection = "_FakeSpecularLightDirection";

    /// <summary>
    /// Shader property for the light colour of all specular highlights. Mid-grey leaves the highlights unchanged. Set it on
    /// <see cref="ShaderMaterial.Global"/>.
    /// </summary>
    public static readonly PropertyId SpecularLight = "_FakeSpecularLightColor";

    /// <summary>Shader property for the amount of dirt, such as mud, from 0 to 1.</summary>
    public static readonly PropertyId DirtAmount = "_DirtAmount";

    /// <summary>Shader property for the colour of the dirt. By default, mud brown.</summary>
    public static readonly PropertyId DirtColour = "_DirtColor";

    /// <summary>Shader property for the blend factor between the surface (0) and <see cref="BlendColour"/> (1).</summary>
    public static readonly PropertyId BlendAmount = "_BlendAmount";

    /// <summary>
    /// Shader property for the colour that is blended over the whole surface; see <see cref="BlendAmount"/>. By default, grey.
    /// </summary>
    public static readonly PropertyId BlendColour = "_BlendColor";

    /// <summary>
    /// Shader property for the saturation: 0 for grey, 1 for the original colours. Values above 1 make the colours more vivid.
    /// </summary>
    public static readonly PropertyId Saturation = "_ColorAmount";

    /// <summary>Shader property for the opacity, from 0 to 1. It is multiplied by the alpha of the colour.</summary>
    public static readonly PropertyId Alpha = "_Alpha";

    /// <summary>Shader property for the texture offset along a line, in repeats of the texture.</summary>
    public static readonly PropertyId TextureOffset = "_TileOffset";

    internal static readonly Surface Plain =
        new() { Opacity = 1, TextureArea = TextureArea.Whole, InstanceMaterial = InstanceMaterial.Default };

    /// <summary>
    /// Colour that replaces the colour of a model, or is multiplied by the colour of a flat renderer. Null if it is not set.
    /// </summary>
    internal RgbaColour? Tint { get; init; }

    internal float Opacity { get; init; }

    internal Texture? Texture { get; init; }

    /// <summary>Visible area of the texture.</summary>
    internal TextureArea TextureArea { get; init; }

    /// <summary>Texture offset along a line, in repeats of the texture.</summary>
    internal float LineTextureOffset { get; init; }

    /// <summary>Per-instance data that is uploaded to the GPU for each renderer of a model.</summary>
    internal InstanceMaterial InstanceMaterial { get; init; }

    /// <summary>Whether <see cref="InstanceMaterial"/> visibly differs from the default material.</summary>
    internal bool HasInstanceMaterial { get; init; }

    /// <summary>Returns the area of a texture that is visible on the surface, in texture coordinates of its uncropped source.</summary>
    internal TextureArea GetPrintedArea(Texture texture) => texture.SourceArea.Part(TextureArea);
}
