namespace Mobbi.Ostrel;

/// <summary>Interface to the kids mode of a device, which only parents can leave by entering a PIN.</summary>
public interface IOstrelPlugin
{
    /// <summary>
    /// Shows the PIN prompt of the device's kids mode. The result is passed to <see cref="OstrelAgeGateHandler.HandleData"/>.
    /// </summary>
    void ShowPinPrompt();

    bool IsInKidsMode();
}
