using Quillmark.AgeGate;
using Quillmark.Core;
using Quillmark.Device;

namespace Mobbi.Ostrel;

/// <summary>Age gate service that uses the PIN prompt of the device.</summary>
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
            // Without a prompt, there will be no result.
            ResetOperation();
            throw;
        }
        return true;
    }

    /// <summary>Does nothing, because the device closes its own prompt.</summary>
    public virtual void BackButton() { }

    /// <summary>Called by the device with the result of the prompt.</summary>
    public void HandleData(string data)
    {
        Log.Info($"[OstrelAgeGateHandler::HandleData] Received ({data}) from Android Plugin");
        var callback = _closeDelegate;
        ResetOperation();
        callback?.Invoke(data.ToLowerInvariant());
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        // The device sends its result to the object with this name.
        Object.Name = "OstrelPinAgegate";
    }

    void ResetOperation()
    {
        _closeDelegate = null;
        _operationInProgress = false;
    }
}
