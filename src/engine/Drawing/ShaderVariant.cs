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

    /// <summary>With mud, another colour or another gloss on it.</summary>
    Coated,

    /// <summary>Printed on another toy.</summary>
    Print,

    /// <summary>Waves, and the sky in them.</summary>
    Water,
}
