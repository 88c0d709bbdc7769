namespace Toybox;

/// <summary>How much work a toy's pixels are. Each costs only what can be seen on it.</summary>
enum ShaderVariant
{
    /// <summary>Sun, sky, shadows, and lamps within reach.</summary>
    Lit,

    /// <summary>The same without lamps.</summary>
    Plain,

    /// <summary>Beyond the shaded space: no shadows to look up.</summary>
    Far,

    /// <summary>Has an instance material: mud, another colour or another gloss. Shaders see each variant as an upper-case define.</summary>
    InstanceMaterial,

    /// <summary>Printed on another toy.</summary>
    Decal,

    /// <summary>Waves, and the sky in them.</summary>
    Water,
}
