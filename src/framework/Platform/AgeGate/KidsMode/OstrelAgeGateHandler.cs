using Quillmark.AgeGate;
using Quillmark.Core;
using Quillmark.Device;

namespace Mobbi.Ostrel;

/// <summary>Leaves the question to the device.</summary>
public class OstrelAgeGateHandler : Singleton<OstrelAgeGateHandler>, IAgeGateService
{
    bool _operationInProgress;
    OnAgeGateClosed? _closeDelegate;

    public virtual GateProperties Properties { get; set; }

    public virtual bool ShowAgeGate(OnAgeGateClosed onGateClosed)
    {
        if (AppInfo.IsDevelopment)
        {
            Log.Info("[OstrelAgeGateHandler::ShowAgeGate] - Not supported");
            return false;
        }
        if (_operationInProgress) return false;
        _closeDelegate = onGateClosed;
        _operationInProgress = true;
        try { OstrelUtils.ShowPinPrompt(); }
        catch
        {
            // Nobody will answer.
            ResetOperation();
            throw;
        }
        return true;
    }

    /// <summary>The device closes its prompt by itself.</summary>
    public virtual void BackButton() { }

    /// <summary>How the device answers.</summary>
    public void HandleData(string data)
    {
        Log.Info($"[OstrelAgeGateHandler::HandleData] Received ({data}) from Android Plugin");
        var tell = _closeDelegate;
        ResetOperation();
        tell?.Invoke(data.ToLowerInvariant());
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // The device finds it by this name.
        Object.Name = "OstrelPinAgegate";
    }

    void ResetOperation()
    {
        _closeDelegate = null;
        _operationInProgress = false;
    }
}
