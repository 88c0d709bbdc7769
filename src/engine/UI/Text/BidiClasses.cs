using System.Globalization;

namespace Toybox;

/// <summary>Determines the <see cref="BidiClass"/> of characters.</summary>
static class BidiClasses
{
    /// <summary>Returns the bidirectional class of a character.</summary>
    public static BidiClass Of(char c)
    {
        const char FirstNonAscii = '\u0080';
        if (c < FirstNonAscii) return OfAscii(c);
        if (c is >= '\u0660' and <= '\u0669') return BidiClass.ArabicNumber;
        return CharUnicodeInfo.GetUnicodeCategory(c) switch
        {
            UnicodeCategory.NonSpacingMark => BidiClass.NonspacingMark,
            UnicodeCategory.UppercaseLetter or UnicodeCategory.LowercaseLetter or UnicodeCategory.TitlecaseLetter
                or UnicodeCategory.ModifierLetter or UnicodeCategory.OtherLetter or UnicodeCategory.LetterNumber
                or UnicodeCategory.Surrogate =>
                    IsRightToLeftLetter(c) ? BidiClass.RightToLeft : BidiClass.LeftToRight,
            UnicodeCategory.DecimalDigitNumber => BidiClass.Number,
            _ => BidiClass.Neutral,
        };
    }

    static BidiClass OfAscii(char c) => c switch
    {
        >= '0' and <= '9' => BidiClass.Number,
        >= 'a' and <= 'z' or >= 'A' and <= 'Z' => BidiClass.LeftToRight,
        '.' or ',' or ':' or '/' or '+' or '-' => BidiClass.NumberSeparator,
        '%' or '$' or '#' => BidiClass.NumberTerminator,
        _ => BidiClass.Neutral,
    };

    // Whether a character is a right-to-left letter: Hebrew, Arabic and related scripts, including their presentation forms.
    static bool IsRightToLeftLetter(char c) =>
        c is >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC';
}
