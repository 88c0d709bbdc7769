namespace Mobbi.DoctorDoctor;

/// <summary>
/// Horizontal offset of the clipboard and the panels of the medical checks, which depends on the aspect ratio of the screen.
/// </summary>
static class PanelOffset
{
    // Aspect ratio of the screen at or below which the panels of the medical checks have their minimum horizontal offset.
    const float MinAspect = 1.33f;

    const float MaxAspect = 2.22f;
    const float MinOffset = 0;
    const float MaxOffset = 440;

    /// <summary>Returns the offset of the clipboard and the panels for the current aspect ratio, in canvas units.</summary>
    public static Vector2 ForCurrentScreen()
    {
        float aspect = Math.Clamp((float)Screen.Width / Screen.Height, MinAspect, MaxAspect);
        return new(Utils.RemapValue(aspect, MinAspect, MaxAspect, MinOffset, MaxOffset), 0);
    }
}
