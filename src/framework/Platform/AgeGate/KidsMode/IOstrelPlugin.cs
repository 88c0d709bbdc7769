namespace Mobbi.Ostrel;

/// <summary>A device maker's own mode for children, which parents leave with a number that only they know.</summary>
public interface IOstrelPlugin
{
    /// <summary>Asks for the number. The answer comes through <see cref="OstrelAgeGateHandler.HandleData"/>.</summary>
    void ShowPinPrompt();

    bool IsInKidsMode();
}
