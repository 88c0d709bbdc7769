namespace Toybox;

/// <summary>
/// Properties of the <see cref="Camera.Sky"/> material: a gradient of two colours. Directions are given as 0 (straight up), 1 (horizon) to
/// 2 (straight down).
/// </summary>
public static class SkyProperties
{
    /// <summary>Shader property for the colour of the sky from the zenith down to <see cref="EndTop"/>.</summary>
    public static readonly PropertyId TopColour = "_TopColor";

    /// <summary>Shader property for the colour of the sky from <see cref="StartBottom"/> down.</summary>
    public static readonly PropertyId BottomColour = "_BottomColor";

    /// <summary>Shader property for the direction in which the gradient starts, from 0 (straight up) to 2 (straight down).</summary>
    public static readonly PropertyId EndTop = "_EndTop";

    /// <summary>Shader property for the direction in which the gradient ends, from 0 (straight up) to 2 (straight down).</summary>
    public static readonly PropertyId StartBottom = "_StartBottom";
}
