using Quillmark.Vantaro;

namespace Mobbi;

/// <summary>
/// Beside a label: puts Arabic texts on the right or in the middle. Those that come with their letters in the order of display would,
/// when wrapped, have their last line on top; it turns their lines round.
/// </summary>
public class MultiLineArabicFixer : Component
{
    /// <summary>Centres Arabic lines; else they stand at the right.</summary>
    public bool centerAlignForArabic;

    UiLabel textComponent = null!;
    Align originalAlignment;
    string? turned;

    /// <summary>In the next frame, when a new text has reached the label.</summary>
    public void ApplyFix()
    {
        string language = Languages.Current;
        Log.Info($"[Arabic Line Fixer] Language is {language}");
        NextFrame(() =>
        {
            Ui.Rebuild();
            if (language == "Arabic") FixArabic();
            else RestoreOriginal();
        });
    }

    public void ApplyFix(string languageCode) => ApplyFix();

    /// <summary>A text whose lines have been turned round stays so, however often this is called.</summary>
    public void FixArabic()
    {
        if (textComponent.Text != turned && !IsInReadingOrder(textComponent.Text))
            textComponent.Text = turned = textComponent.SplitLines().Select(static line => line.TrimEnd('\n')).Reverse().Join("\n");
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

    // Plain Arabic letters: the label joins them, and orders letters and lines by itself.
    static bool IsInReadingOrder(string text) => text.AsSpan().ContainsAnyInRange('\u0600', '\u06FF');
}
