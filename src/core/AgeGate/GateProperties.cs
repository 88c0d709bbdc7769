namespace Quillmark.AgeGate;

/// <summary>Texts, fonts and colours of the age gate.</summary>
public struct GateProperties
{
    public string TitleText;
    public string InstructionText;
    public string FinePrintText;

    /// <summary>Name of the age gate's regular font.</summary>
    public string SupportedFontMedium;

    /// <summary>Name of the age gate's bold font.</summary>
    public string SupportedFontBold;

    public RgbaColour TextColor;
    public RgbaColour FinePrintColor;
    public RgbaColour DashColor;
    public RgbaColour GradientTopColor;
    public RgbaColour GradientBottomColor;
    public RgbaColour BorderColor;

    public bool RemoveInnerBorder;
}
