namespace Quillmark.AgeGate;

/// <summary>Lets only grown-ups pass.</summary>
public interface IAgeGateService
{
    GateProperties Properties { get; set; }

    /// <summary>False if a gate is open already: then nobody calls back.</summary>
    bool ShowAgeGate(OnAgeGateClosed onGateClosed);

    /// <summary>Closes an open gate as failed.</summary>
    void BackButton();
}
