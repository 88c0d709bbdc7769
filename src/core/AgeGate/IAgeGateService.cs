namespace Quillmark.AgeGate;

/// <summary>
/// Service that shows an age gate (parental gate): a question that only adults can answer, which keeps children away from shops and web
/// pages.
/// </summary>
public interface IAgeGateService
{
    GateProperties Properties { get; set; }

    /// <summary>Shows the age gate. If one is already open, returns false and never calls the callback.</summary>
    bool ShowAgeGate(OnAgeGateClosed onGateClosed);

    /// <summary>Closes the open age gate and reports a failed result. Called when the back button is pressed.</summary>
    void BackButton();
}
