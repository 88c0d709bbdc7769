namespace Quillmark.Device.Utils;

/// <summary>What only a device in the hand can do.</summary>
public static class MobileDevice
{
    static Action? haptics;

    static MobileDevice() => World.Resetting += static () => (HapticsFactory, haptics) = (null, null);

    /// <summary>How a platform that can tick under the finger says so: it finds what makes the tick.</summary>
    public static Func<Action>? HapticsFactory { get; set; }

    /// <summary>A short tick under the finger. A device that cannot says so in the log.</summary>
    public static void PerformHapticFeedback()
    {
        Log.Info("MobileDevice::PerformHapticFeedback");
        try
        {
            haptics ??= (HapticsFactory ?? throw new PlatformNotSupportedException("This device has nothing that ticks."))();
            haptics();
        }
        catch (Exception error) { Log.Warning($"[MobileDevice::PerformHapticFeedback] Exception: {error.Message}"); }
    }
}
