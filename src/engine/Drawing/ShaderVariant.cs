namespace Toybox;

/// <summary>
/// Variant of the model shader. Each object uses the fastest variant that supports its features. The upper-case name is defined as a
/// preprocessor symbol in the shader.
/// </summary>
enum ShaderVariant
{
    /// <summary>Sunlight, ambient light, shadows and point lights.</summary>
    Lit,

    /// <summary>Like <see cref="Lit"/>, but without point lights.</summary>
    Plain,

    /// <summary>Like <see cref="Plain"/>, but without shadows and ambient occlusion. Used for objects outside the shadow bounds.</summary>
    Far,

    /// <summary>Like <see cref="Lit"/>, but with the dirt, tint and gloss of an <see cref="Toybox.InstanceMaterial"/>.</summary>
    InstanceMaterial,

    /// <summary>Decal: an image on the surface of a model.</summary>
    Decal,

    /// <summary>Water with moving waves that reflect the sky.</summary>
    Water,
}
