using Mobbi;

namespace Toybox.Texts.Tests;

/// <summary>Checks whether the text of a label fits at a legible font size.</summary>
static class TextFit
{
    // Minimum font size of a legible text, in pixels at a screen height of 720.
    const float MinFontSize = 17;

    // Minimum factor by which a label may scale down its font size.
    const float MinScale = .6f;

    /// <summary>Returns a description of the problem if the text of a label does not fit. Otherwise, returns null.</summary>
    public static string? FindFault(UiLabel label)
    {
        var available = label.Rect.Size;
        var lines = label.Lines;
        float fontSize = label.FittedFontSize;
        if (lines.Any(line => line.First > 0 && IsWithinWord(label.Text, line.First))) return "a word is split";
        var size = new Vector2(lines.Max(static line => line.Width), lines.Count * fontSize * label.LineHeight);
        if (size.X > available.X + 1 || size.Y > available.Y + 1) return "it is larger than its label";
        float minFontSize = MathF.Min(MathF.Max(MinFontSize, label.FontSize * MinScale), label.FontSize);
        if (fontSize >= MathF.Floor(minFontSize)) return null;
        return $"it is too long: it only fits at font size {fontSize}, which should be at least {minFontSize:F0}";
    }

    static bool IsWithinWord(string text, int index) => IsLetter(text[index - 1]) && IsLetter(text[index]);

    // Chinese characters do not count, because lines can break between them.
    static bool IsLetter(char c) => char.IsLetter(c) && (c < 0x2E80 || c >= 0xAC00);
}
