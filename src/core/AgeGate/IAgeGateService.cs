namespace Quillmark.AgeGate;

/// <summary>
/// Shows an age gate (parental gate): a question that only adults can answer, which keeps children out of shops and web pages.
/// </summary>
public interface IAgeGateService
{
    GateProperties Properties { get; set; }

    /// <summary>Shows the age gate. Returns false, without ever calling the callback, if one is already open.</summary>
    bool ShowAgeGate(OnAgeGateClosed onGateClosed);

    /// <summary>Handles the back button: closes the open age gate and reports a failed result.</summary>
    void BackButton();
}
