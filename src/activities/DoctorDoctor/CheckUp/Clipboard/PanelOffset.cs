namespace Mobbi.DoctorDoctor;

/// <summary>Horizontal offset of the clipboard and the medical check panels, based on the screen's aspect ratio.</summary>
static class PanelOffset
{
    // Aspect ratio of the screen at or below which the panels of the medical checks have their minimum horizontal offset.
    const float minAspect = 1.33f;

    const float maxAspect = 2.22f;
    const float minOffset = 0;
    const float maxOffset = 440;

    /// <summary>Returns the offset for the current aspect ratio, in canvas units.</summary>
    public static Vector2 ForCurrentScreen()
    {
        float aspect = Math.Clamp((float)Screen.Width / Screen.Height, minAspect, maxAspect);
        return new(Utils.RemapValue(aspect, minAspect, maxAspect, minOffset, maxOffset), 0);
    }
}
