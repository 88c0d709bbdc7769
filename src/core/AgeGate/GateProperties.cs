namespace Quillmark.AgeGate;

/// <summary>How the gate looks.</summary>
public struct GateProperties
{
    public string TitleText, InstructionText, FinePrintText;

    /// <summary>Names of fonts.</summary>
    public string SupportedFontMedium, SupportedFontBold;

    public Tint TextColor, FinePrintColor, DashColor, GradientTopColor, GradientBottomColor, BorderColor;

    public bool RemoveInnerBorder;
}
