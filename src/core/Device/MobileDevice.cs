namespace Quillmark.Device.Utils;

/// <summary>Features of mobile devices, such as haptic feedback.</summary>
public static class MobileDevice
{
    static Action? haptics;

    static MobileDevice() => World.Resetting += static () =>
    {
        HapticsFactory = null;
        haptics = null;
    };

    /// <summary>Creates the function that triggers a haptic pulse. Null on platforms without haptic feedback.</summary>
    public static Func<Action>? HapticsFactory { get; set; }

    /// <summary>Triggers a short haptic pulse. On devices without haptics, only writes a log message.</summary>
    public static void PerformHapticFeedback()
    {
        Log.Info("MobileDevice::PerformHapticFeedback");
        if (HapticsFactory is null && haptics is null)
        {
            ReportFailure("This device has nothing that ticks.");
            return;
        }
        try
        {
            haptics ??= HapticsFactory!();
            haptics();
        }
        catch (Exception error) { ReportFailure(error.Message); }
    }

    static void ReportFailure(string message) => Log.Warning($"[MobileDevice::PerformHapticFeedback] Exception: {message}");
}
