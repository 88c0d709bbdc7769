using Mobbi;

namespace Toybox.Texts.Tests;

/// <summary>Whether a text has room on its label, in letters that can be read.</summary>
static class TextFit
{
    // Height of letters on a screen of 720 lines, and how much smaller than meant they may be.
    const float MinLetterHeight = 17;
    const float MinScale = .6f;

    /// <returns>What is wrong with it, or nothing.</returns>
    public static string? Complain(UiLabel label)
    {
        var room = label.Rect.Size;
        var lines = label.Lines;
        float size = label.FittedSize;
        if (lines.Any(line => line.First > 0 && IsWithinWord(label.Text, line.First))) return "a word is cut in two";
        var extent = new Vector2(lines.Max(line => line.Width), lines.Count * size * label.LineHeight);
        if (extent.X > room.X + 1 || extent.Y > room.Y + 1) return "it is longer than its place";
        float min = MathF.Min(MathF.Max(MinLetterHeight, label.Size * MinScale), label.Size);
        return size < MathF.Floor(min) ? $"it is too long: only letters of {size} have room, {min:F0} should" : null;
    }

    static bool IsWithinWord(string text, int at) => IsLetter(text[at - 1]) && IsLetter(text[at]);

    // Between Chinese characters any line may end.
    static bool IsLetter(char c) => char.IsLetter(c) && (c < 0x2E80 || c >= 0xAC00);
}
