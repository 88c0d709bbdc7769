using Quillmark.AgeGate;
using Quillmark.Core;
using Quillmark.Device;

namespace Mobbi.Ostrel;

/// <summary>Age gate service for devices with a kids mode. Shows the PIN prompt of the device.</summary>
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
            // If the prompt cannot be shown, there will be no result.
            ResetOperation();
            throw;
        }
        return true;
    }

    /// <summary>Has no effect, because the device itself closes the prompt.</summary>
    public virtual void BackButton() { }

    /// <summary>Handles the result of the PIN prompt, which replaces the age gate. Called by the device.</summary>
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
