namespace Mobbi.Ostrel;

public static class OstrelUtils
{
    static OstrelUtils() => World.Ended += () => Plugin = null;

    /// <summary>Set on devices that have such a mode.</summary>
    public static IOstrelPlugin? Plugin { get; set; }

    static IOstrelPlugin Device => Plugin ?? throw new NotSupportedException("This device has no mode for children.");

    public static void ShowPinPrompt() => Device.ShowPinPrompt();

    public static bool IsInKidsMode() => Device.IsInKidsMode();
}
