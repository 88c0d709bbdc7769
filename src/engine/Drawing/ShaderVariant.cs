namespace Toybox;

/// <summary>
/// Variant of the shader for models. Each object uses the cheapest variant that it can be drawn with. The shader gets the name as a
/// preprocessor define in upper case.
/// </summary>
enum ShaderVariant
{
    /// <summary>Sunlight, ambient light, shadows and point lights.</summary>
    Lit,

    /// <summary>Like <see cref="Lit"/>, but without point lights.</summary>
    Plain,

    /// <summary>Like <see cref="Plain"/>, but without shadows and ambient occlusion. For objects outside the shadow bounds.</summary>
    Far,

    /// <summary>With an <see cref="Toybox.InstanceMaterial"/>, such as for mud, another colour or another gloss.</summary>
    InstanceMaterial,

    /// <summary>Picture printed on the surface of another model.</summary>
    Decal,

    /// <summary>Water with moving waves and reflections of the sky.</summary>
    Water,
}
