using Quillmark.Vantaro;

namespace Mobbi;

/// <summary>
/// Fixes the alignment and line order of multi-line Arabic text in a label. Text stored in visual order would otherwise run from bottom to
/// top.
/// </summary>
public class MultiLineArabicFixer : Component
{
    // Range of the standard Arabic letters. Text in visual order consists of presentation forms instead: letters that are already shaped.
    const char FirstUnshapedLetter = '\u0600';
    const char LastUnshapedLetter = '\u06FF';

    /// <summary>Whether Arabic text is centred instead of right-aligned.</summary>
    public bool centerAlignForArabic;

    UiLabel textComponent = null!;
    Align originalAlignment;

    // Text of the label after its lines were reversed, or null.
    string? reversedText;

    bool IsReversed => textComponent.Text == reversedText;

    // Whether the text is stored in visual order. Otherwise, the label determines the order of its lines itself.
    bool IsInVisualOrder => !textComponent.Text.AsSpan().ContainsAnyInRange(FirstUnshapedLetter, LastUnshapedLetter);

    protected override void OnCreated()
    {
        textComponent = Object.Require<UiLabel>();
        originalAlignment = textComponent.Align;
    }

    protected override void OnEnabled()
    {
        ApplyFix();
        VantaroLanguage.OnVantaroLanguageChange += ApplyFix;
    }

    /// <summary>
    /// Applies the fix if the app's language is Arabic, and restores the original alignment otherwise. Takes effect in the next frame, when
    /// the text has been translated.
    /// </summary>
    public void ApplyFix()
    {
        string language = Languages.CurrentName;
        Log.Info($"[Arabic Line Fixer] Language is {language}");
        NextFrame(() =>
        {
            Ui.UpdateLayouts();
            if (language == "Arabic") FixArabic();
            else RestoreOriginal();
        });
    }

    public void ApplyFix(string languageCode) => ApplyFix();

    /// <summary>
    /// Aligns the label for Arabic, and reverses the order of its lines if the text is stored in visual order. Safe to call repeatedly.
    /// </summary>
    public void FixArabic()
    {
        if (IsInVisualOrder && !IsReversed) ReverseLines();
        textComponent.Align = GetArabicAlignment();
    }

    void ReverseLines()
    {
        reversedText = textComponent.SplitLines().Select(static line => line.TrimEnd('\n')).Reverse().Join("\n");
        textComponent.Text = reversedText;
    }

    // Returns the horizontal alignment for Arabic text at the label's original height.
    Align GetArabicAlignment() => originalAlignment switch
    {
        Align.UpperLeft or Align.Upper or Align.UpperRight => centerAlignForArabic ? Align.Upper : Align.UpperRight,
        Align.Left or Align.Centre or Align.Right => centerAlignForArabic ? Align.Centre : Align.Right,
        Align.LowerLeft or Align.Lower or Align.LowerRight => centerAlignForArabic ? Align.Lower : Align.LowerRight,
        _ => textComponent.Align,
    };

    /// <summary>Restores the original alignment of the label, but not its text.</summary>
    public void RestoreOriginal() => textComponent.Align = originalAlignment;

    protected override void OnDisabled() => VantaroLanguage.OnVantaroLanguageChange -= ApplyFix;
}
