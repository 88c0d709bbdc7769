namespace Mobbi.Ostrel;

/// <summary>Provides access to the kids mode of the device. The methods throw an exception if the device has no such mode.</summary>
public static class OstrelUtils
{
    static OstrelUtils() => World.Ended += () => Plugin = null;

    /// <summary>Interface to the kids mode, or null if the device has none. Set when the app starts.</summary>
    public static IOstrelPlugin? Plugin { get; set; }

    static IOstrelPlugin Device => Plugin ?? throw new NotSupportedException("This device has no mode for children.");

    public static void ShowPinPrompt() => Device.ShowPinPrompt();

    public static bool IsInKidsMode() => Device.IsInKidsMode();
}
