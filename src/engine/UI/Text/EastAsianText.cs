namespace Toybox;

/// <summary>
/// Line breaking rules for Chinese and Japanese, which have no spaces and can be wrapped between almost any two characters.
/// </summary>
static class EastAsianText
{
    // No line ends with an opening mark, and no line begins with a closing mark.
    const string OpeningMarks = "（《「『【〈“‘([";
    const string ClosingMarks = "，。！？、；：）》」』】〉”’…";
    const string NoLineStart = "—～〜·・％ー々ゃゅょっぁぃぅぇぉャュョッァィゥェォ.,!?:;)]%";

    /// <summary>Whether a character is Chinese or Japanese. Korean is excluded, since it has spaces between words.</summary>
    public static bool IsWide(char c) =>
        !IsKorean(c) && c is >= '\u2E80' and <= '\uA4CF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFF60';

    /// <summary>Whether a Unicode code point is a Korean (Hangul) character.</summary>
    public static bool IsKorean(int codePoint) => codePoint is >= 0xAC00 and <= 0xD7A3 or >= 0x3130 and <= 0x318F;

    /// <summary>Whether a line break is allowed between two characters.</summary>
    public static bool CanBreakBetween(char before, char after) => (IsWide(before) || IsWide(after))
        && !ClosingMarks.Contains(after) && !NoLineStart.Contains(after) && !OpeningMarks.Contains(before);

    /// <summary>Whether a character is a closing mark, such as a comma or a closing bracket.</summary>
    public static bool IsClosingMark(char c) => ClosingMarks.Contains(c);

    /// <summary>
    /// Whether there is probably a word boundary between two characters. Japanese words rarely begin with Hiragana, which are used for word
    /// endings.
    /// </summary>
    public static bool BeginsWord(char before, char after) => IsClosingMark(before) || IsHiragana(before) && !IsHiragana(after);

    static bool IsHiragana(char c) => c is >= '\u3041' and <= '\u309F';
}
