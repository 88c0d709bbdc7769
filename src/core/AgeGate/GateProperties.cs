namespace Quillmark.AgeGate;

/// <summary>How the gate looks.</summary>
public struct GateProperties
{
    public string TitleText;
    public string InstructionText;
    public string FinePrintText;

    /// <summary>Names of fonts.⧉2</summary>
    public string SupportedFontMedium;
    public string SupportedFontBold;

    public Tint TextColor;
    public Tint FinePrintColor;
    public Tint DashColor;
    public Tint GradientTopColor;
    public Tint GradientBottomColor;
    public Tint BorderColor;

    public bool RemoveInnerBorder;
}
