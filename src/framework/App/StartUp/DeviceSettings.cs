using Quillmark.Device;

namespace Mobbi;

/// <summary>Adapts the drag threshold and the rendering quality to the device.</summary>
static class DeviceSettings
{
    // Memory size below which a device uses the lowest rendering quality, in megabytes.
    const long LowMemoryMegabytes = 1100;

    // Default rendering quality, as an index in Quality.Names.
    const int DefaultQualityIndex = 6;

    // Pixel density at which the drag threshold has its default value, in pixels per inch.
    const float DefaultDpi = 160;

    /// <summary>Sets the drag threshold to suit the pixel density of the screen.</summary>
    public static void ApplyDragThreshold() => Pointers.DragThreshold = GetDragThreshold(Screen.Dpi);

    /// <summary>Sets the rendering quality to suit the memory size of the device.</summary>
    public static void ApplyQuality()
    {
        SelectedQuality.Index = GetQualityIndex(DeviceInfo.MemoryMegabytes);
        Log.Info($"The quality setting used by this {DeviceInfo.Model} are {SelectedQuality.Names[SelectedQuality.Index]}");
    }

    /// <summary>
    /// Returns the drag threshold for a screen with the given pixel density: the distance in pixels that a pointer must move to start a
    /// drag.
    /// </summary>
    public static float GetDragThreshold(float dpi)
    {
        float pixels = dpi / DefaultDpi * DragTresholdController.Threshold;
        return float.IsFinite(pixels) ? MathF.Max(MathF.Truncate(pixels), 1) : 1;
    }

    /// <summary>
    /// Returns the rendering quality for a device with the given memory size, as an index into <see cref="SelectedQuality.Names"/>.
    /// </summary>
    public static int GetQualityIndex(long megabytes) => megabytes < LowMemoryMegabytes ? 0 : DefaultQualityIndex;
}
