namespace Quillmark.AgeGate;

/// <summary>Age gate: a question that only grown-ups can answer, asked before a child could reach a shop or a web page.</summary>
public interface IAgeGateService
{
    GateProperties Properties { get; set; }

    /// <summary>Shows the gate. Returns false, without ever calling back, if a gate is already open.</summary>
    bool ShowAgeGate(OnAgeGateClosed onGateClosed);

    /// <summary>Closes an open gate with a failed result.</summary>
    void BackButton();
}
