namespace Toybox;

/// <summary>
/// Shader properties for a sky with a vertical two-colour gradient. Set them on the material of <see cref="Camera.Sky"/>.
/// </summary>
public static class SkyProperties
{
    /// <summary>Shader property for the colour at the top of the sky, above the gradient.</summary>
    public static readonly PropertyId TopColour = "_TopColor";

    /// <summary>Shader property for the colour at the bottom of the sky, below the gradient.</summary>
    public static readonly PropertyId BottomColour = "_BottomColor";

    /// <summary>Shader property for the upper end of the gradient: 0 is straight up, 1 the horizon, 2 straight down.</summary>
    public static readonly PropertyId EndTop = "_EndTop";

    /// <summary>Shader property for the lower end of the gradient: 0 is straight up, 1 the horizon, 2 straight down.</summary>
    public static readonly PropertyId StartBottom = "_StartBottom";
}
