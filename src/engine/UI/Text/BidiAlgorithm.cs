using System.Globalization;

namespace Toybox;

/// <summary>
/// Finds which parts of a line run from right to left, as the Unicode rules for mixed text say; embedded overrides are left out. Even
/// levels run to the right, odd ones to the left.
/// </summary>
static class BidiAlgorithm
{
    enum Kind : byte { Left, Right, Number, ArabicNumber, NumberJoint, NumberSign, Mark, Neutral }

    /// <summary>The direction of the first letter that has one.</summary>
    public static bool IsRightToLeft(ReadOnlySpan<char> text)
    {
        foreach (char c in text)
            if (KindOf(c) is var kind && (kind is Kind.Left or Kind.Right)) return kind == Kind.Right;
        return false;
    }

    public static void FindLevels(ReadOnlySpan<char> text, bool rightToLeft, Span<byte> levels)
    {
        int floor = rightToLeft ? 1 : 0;
        var kinds = text.Length <= 512 ? stackalloc Kind[text.Length] : new Kind[text.Length];
        bool isMixed = rightToLeft;
        for (int i = 0; i < text.Length; i++) isMixed |= (kinds[i] = KindOf(text[i])) is Kind.Right or Kind.ArabicNumber;
        if (!isMixed)
        {
            levels.Clear();
            return;
        }
        ResolveNumbers(text, kinds, rightToLeft);
        ResolveNeutrals(kinds, rightToLeft);
        for (int i = 0; i < text.Length; i++)
            levels[i] = (byte)(kinds[i] switch
            {
                Kind.Left => floor + (floor & 1),
                Kind.Right => floor | 1,
                _ => floor == 0 && kinds[i] == Kind.Number && !FollowsRight(kinds, i) ? 0 : 2,
            });
    }

    static void ResolveNumbers(ReadOnlySpan<char> text, Span<Kind> kinds, bool rightToLeft)
    {
        bool inArabic = false;
        for (int i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] == Kind.Mark) kinds[i] = i > 0 ? kinds[i - 1] : rightToLeft ? Kind.Right : Kind.Left;
            if (kinds[i] == Kind.Left) inArabic = false;
            else if (kinds[i] == Kind.Right) inArabic = text[i] >= 0x600;
            else if (kinds[i] == Kind.Number && inArabic) kinds[i] = Kind.ArabicNumber;
        }
        for (int i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] == Kind.NumberJoint)
                kinds[i] = i > 0 && i + 1 < kinds.Length && IsNumber(kinds[i - 1])
                    && kinds[i - 1] == kinds[i + 1] ? kinds[i - 1] : Kind.Neutral;
            else if (kinds[i] == Kind.NumberSign)
            {
                int end = i;
                while (end < kinds.Length && kinds[end] == Kind.NumberSign) end++;
                bool joins = i > 0 && kinds[i - 1] == Kind.Number || end < kinds.Length && kinds[end] == Kind.Number;
                kinds[i..end].Fill(joins ? Kind.Number : Kind.Neutral);
            }
        }
    }

    // Spaces and signs go with the letters on both sides if these agree, else with the whole text. Numbers count as right to left here.
    static void ResolveNeutrals(Span<Kind> kinds, bool rightToLeft)
    {
        var own = rightToLeft ? Kind.Right : Kind.Left;
        for (int i = 0; i < kinds.Length; i++)
        {
            if (kinds[i] != Kind.Neutral) continue;
            int end = i;
            while (end < kinds.Length && kinds[end] == Kind.Neutral) end++;
            Kind before = i > 0 ? DirectionOf(kinds, i - 1) : own;
            Kind after = end < kinds.Length ? DirectionOf(kinds, end) : own;
            kinds[i..end].Fill(before == after ? before : own);
            i = end - 1;
        }
    }

    static Kind DirectionOf(Span<Kind> kinds, int at) =>
        kinds[at] == Kind.Left || kinds[at] == Kind.Number && !FollowsRight(kinds, at) ? Kind.Left : Kind.Right;

    // A number belongs to the letters before it; at the very beginning to none.
    static bool FollowsRight(Span<Kind> kinds, int at)
    {
        for (int i = at - 1; i >= 0; i--)
            if (kinds[i] is Kind.Left or Kind.Right) return kinds[i] == Kind.Right;
        return false;
    }

    static bool IsNumber(Kind kind) => kind is Kind.Number or Kind.ArabicNumber;

    static Kind KindOf(char c)
    {
        if (c < 0x80)
            return c switch
            {
                >= '0' and <= '9' => Kind.Number,
                >= 'a' and <= 'z' or >= 'A' and <= 'Z' => Kind.Left,
                '.' or ',' or ':' or '/' or '+' or '-' => Kind.NumberJoint,
                '%' or '$' or '#' => Kind.NumberSign,
                _ => Kind.Neutral,
            };
        if (c is >= '\u0660' and <= '\u0669') return Kind.ArabicNumber;
        return CharUnicodeInfo.GetUnicodeCategory(c) switch
        {
            UnicodeCategory.NonSpacingMark => Kind.Mark,
            UnicodeCategory.UppercaseLetter or UnicodeCategory.LowercaseLetter or UnicodeCategory.TitlecaseLetter
                or UnicodeCategory.ModifierLetter or UnicodeCategory.OtherLetter or UnicodeCategory.LetterNumber
                or UnicodeCategory.Surrogate =>
                    IsRight(c) ? Kind.Right : Kind.Left,
            UnicodeCategory.DecimalDigitNumber => Kind.Number,
            _ => Kind.Neutral,
        };
    }

    static bool IsRight(char c) => c is >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC';
}
