using Quillmark.Vantaro;

namespace Mobbi;

/// <summary>
/// Beside a label: for Arabic texts that come with their letters already put in the order of display. Wrapped, their last line stands on
/// top; this turns the lines round. Texts in the order of reading need none of it.
/// </summary>
public class MultiLineArabicFixer : Component
{
    UiLabel textComponent = null!;
    Align originalAlignment;

    /// <summary>Centres Arabic lines; else they stand at the right.</summary>
    public bool centerAlignForArabic;

    /// <summary>In the next frame, when a new text has reached the label.</summary>
    public void ApplyFix()
    {
        string language = Languages.Current;
        Log.Info($"[Arabic Line Fixer] Language is {language}");
        Run(Utils.DoNextFrame(() =>
        {
            Ui.Rebuild();
            if (language == "Arabic") FixArabic();
            else RestoreOriginal();
        }));
    }

    public void ApplyFix(string languageCode) => ApplyFix();

    /// <summary>Turns round the lines that are there now, so a second call turns them back.</summary>
    public void FixArabic()
    {
        textComponent.Text = textComponent.SplitLines().Reverse().Join("\n");
        textComponent.Align = originalAlignment switch
        {
            Align.UpperLeft or Align.Upper or Align.UpperRight => centerAlignForArabic ? Align.Upper : Align.UpperRight,
            Align.Left or Align.Centre or Align.Right => centerAlignForArabic ? Align.Centre : Align.Right,
            Align.LowerLeft or Align.Lower or Align.LowerRight => centerAlignForArabic ? Align.Lower : Align.LowerRight,
            _ => textComponent.Align,
        };
    }

    /// <summary>The text stays as it is.</summary>
    public void RestoreOriginal() => textComponent.Align = originalAlignment;

    protected override void OnCreated()
    {
        textComponent = Object.Get<UiLabel>() ?? throw new InvalidOperationException($"{Name} has no label.");
        originalAlignment = textComponent.Align;
    }

    protected override void OnEnabled()
    {
        ApplyFix();
        VantaroLanguage.OnVantaroLanguageChange += ApplyFix;
    }

    protected override void OnDisabled() => VantaroLanguage.OnVantaroLanguageChange -= ApplyFix;
}
