namespace Quillmark.AgeGate;

/// <summary>Texts, fonts and colours of the age gate.</summary>
public struct GateProperties
{
    public string TitleText;
    public string InstructionText;
    public string FinePrintText;

    /// <summary>Name of the regular font that the age gate uses.</summary>
    public string SupportedFontMedium;

    /// <summary>Name of the bold font that the age gate uses.</summary>
    public string SupportedFontBold;

    public RgbaColour TextColor;
    public RgbaColour FinePrintColor;
    public RgbaColour DashColor;
    public RgbaColour GradientTopColor;
    public RgbaColour GradientBottomColor;
    public RgbaColour BorderColor;

    public bool RemoveInnerBorder;
}
