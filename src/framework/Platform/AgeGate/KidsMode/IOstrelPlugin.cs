namespace Mobbi.Ostrel;

/// <summary>Interface to the device's kids mode, which only parents can leave by entering a PIN.</summary>
public interface IOstrelPlugin
{
    /// <summary>
    /// Opens the PIN entry screen of the device's kids mode. The device reports the result to
    /// <see cref="OstrelAgeGateHandler.HandleData"/>.
    /// </summary>
    void ShowPinPrompt();

    bool IsInKidsMode();
}
