using Quillmark.Core;

namespace Quillmark.AgeGate;

/// <summary>Default age gate service, with a single <see cref="Mobbi.AgeGate"/> for the whole app.</summary>
public class AgeGateHandler : Singleton<AgeGateHandler>, IAgeGateService
{
    OnAgeGateClosed? _closeDelegate;
    GateProperties _properties;
    Mobbi.AgeGate nestedGate = null!;

    public virtual GateProperties Properties
    {
        get => _properties;
        set
        {
            _properties = value;
            nestedGate.SetProperties(value);
        }
    }

    public virtual bool ShowAgeGate(OnAgeGateClosed onGateClosed)
    {
        if (_closeDelegate is not null) return false;
        _closeDelegate = onGateClosed;
        return nestedGate.Show(() => ReportResult("success"), () => ReportResult("error"));
    }

    public virtual void BackButton()
    {
        if (_closeDelegate is not null) nestedGate.CloseAgeGateWithError();
    }

    protected override void OnInitialize()
    {
        base.OnInitialize();
        nestedGate = new AgeGatePrefab().Instantiate(Transform).Require<Mobbi.AgeGate>();
        var colour = Mobbi.Utils.ColorFromHex("19b8d3");
        Properties = new()
        {
            TitleText = "",
            InstructionText = "",
            FinePrintText = "",
            SupportedFontMedium = "",
            SupportedFontBold = "",
            TextColor = colour,
            FinePrintColor = colour,
            DashColor = colour,
            GradientTopColor = colour,
            GradientBottomColor = colour,
            BorderColor = colour,
        };
    }

    // The field is cleared first, because the callback can request another age gate.
    void ReportResult(string result)
    {
        var callback = _closeDelegate;
        _closeDelegate = null;
        callback?.Invoke(result);
    }
}
