using Quillmark.AgeGate;
using Quillmark.Core;
using Quillmark.Device;

namespace Mobbi.Ostrel;

/// <summary>Age gate service for devices with a kids mode. Opens the device's PIN entry screen instead of the app's own age gate.</summary>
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

    /// <summary>Has no effect, because the device closes its PIN entry screen itself.</summary>
    public virtual void BackButton() { }

    /// <summary>Passes the result of the PIN entry to whoever requested the age gate. Called by the device.</summary>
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
