namespace Quillmark.AgeGate;

/// <summary>Texts, fonts and colours of the age gate.</summary>
public struct GateProperties
{
    public string TitleText;
    public string InstructionText;
    public string FinePrintText;

    /// <summary>Name of the regular font.</summary>
    public string SupportedFontMedium;

    /// <summary>Name of the bold font.</summary>
    public string SupportedFontBold;

    public Tint TextColor;
    public Tint FinePrintColor;
    public Tint DashColor;
    public Tint GradientTopColor;
    public Tint GradientBottomColor;
    public Tint BorderColor;

    public bool RemoveInnerBorder;
}
