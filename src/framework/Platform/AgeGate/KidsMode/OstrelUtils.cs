namespace Mobbi.Ostrel;

/// <summary>Access to the device's mode for children. The methods throw an exception on devices without one.</summary>
public static class OstrelUtils
{
    static OstrelUtils() => World.Ended += () => Plugin = null;

    /// <summary>Set at the start on devices with a mode for children, or else null.</summary>
    public static IOstrelPlugin? Plugin { get; set; }

    static IOstrelPlugin Device => Plugin ?? throw new NotSupportedException("This device has no mode for children.");

    public static void ShowPinPrompt() => Device.ShowPinPrompt();

    public static bool IsInKidsMode() => Device.IsInKidsMode();
}
