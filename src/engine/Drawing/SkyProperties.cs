namespace Toybox;

/// <summary>
/// Values of the material in <see cref="Camera.Sky"/>: a gradient of two colours. Heights are 0 straight up, 1 at the horizon and 2
/// straight down.
/// </summary>
public static class SkyProperties
{
    /// <summary>Colour of the sky above <see cref="EndTop"/>.</summary>
    public static readonly PropertyId TopColour = "_TopColor";

    /// <summary>Colour of the sky below <see cref="StartBottom"/>.</summary>
    public static readonly PropertyId BottomColour = "_BottomColor";

    /// <summary>Height where the top colour starts to fade into the bottom colour.</summary>
    public static readonly PropertyId EndTop = "_EndTop";

    /// <summary>Height where the bottom colour is reached.</summary>
    public static readonly PropertyId StartBottom = "_StartBottom";
}
