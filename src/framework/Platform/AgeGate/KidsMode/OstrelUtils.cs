namespace Mobbi.Ostrel;

/// <summary>Access to the device's kids mode. The methods throw an exception if the device has none.</summary>
public static class OstrelUtils
{
    static OstrelUtils() => World.Ended += () => Plugin = null;

    /// <summary>Interface to the device's kids mode, or null if it has none. Set when the app starts.</summary>
    public static IOstrelPlugin? Plugin { get; set; }

    static IOstrelPlugin Device => Plugin ?? throw new NotSupportedException("This device has no mode for children.");

    public static void ShowPinPrompt() => Device.ShowPinPrompt();

    public static bool IsInKidsMode() => Device.IsInKidsMode();
}
