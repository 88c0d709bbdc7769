namespace Mobbi.Ostrel;

/// <summary>Access to a device's own mode for children, which parents leave with a PIN.</summary>
public interface IOstrelPlugin
{
    /// <summary>Asks for the PIN. The result is passed to <see cref="OstrelAgeGateHandler.HandleData"/>.</summary>
    void ShowPinPrompt();

    bool IsInKidsMode();
}
