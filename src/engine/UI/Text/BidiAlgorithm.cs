namespace Toybox;

/// <summary>
/// Unicode bidirectional algorithm, for text that mixes left-to-right and right-to-left scripts. Does not support explicit embeddings and
/// overrides.
/// </summary>
static class BidiAlgorithm
{
    const int MaxStackLength = 512;

    const byte LeftToRightLevel = 0;
    const byte RightToLeftLevel = 1;

    // Level of text that runs from left to right within right-to-left text.
    const byte EmbeddedLevel = 2;

    /// <summary>Whether the first letter of a text is from a right-to-left script, such as Arabic or Hebrew.</summary>
    public static bool IsRightToLeft(ReadOnlySpan<char> text)
    {
        foreach (char c in text)
        {
            var bidiClass = BidiClasses.Of(c);
            if (bidiClass is BidiClass.LeftToRight or BidiClass.RightToLeft) return bidiClass == BidiClass.RightToLeft;
        }
        return false;
    }

    /// <summary>Whether an embedding level is right-to-left.</summary>
    public static bool IsRightToLeft(byte level) => level % 2 == 1;

    /// <summary>Determines the embedding level of each character: even for left-to-right, odd for right-to-left.</summary>
    /// <param name="rightToLeft">Whether the paragraph is right-to-left.</param>
    public static void FindLevels(ReadOnlySpan<char> text, bool rightToLeft, Span<byte> levels)
    {
        var classes = text.Length <= MaxStackLength ? stackalloc BidiClass[text.Length] : new BidiClass[text.Length];
        bool hasRightToLeft = rightToLeft;
        for (int i = 0; i < text.Length; i++)
        {
            classes[i] = BidiClasses.Of(text[i]);
            hasRightToLeft |= classes[i] is BidiClass.RightToLeft or BidiClass.ArabicNumber;
        }
        if (!hasRightToLeft)
        {
            levels.Clear();
            return;
        }
        ResolveMarksAndDigits(text, classes, rightToLeft);
        ResolveNumberPunctuation(classes);
        ResolveNeutrals(classes, rightToLeft);
        for (int i = 0; i < text.Length; i++) levels[i] = LevelOf(classes, i, rightToLeft);
    }

    static byte LevelOf(Span<BidiClass> classes, int index, bool rightToLeft)
    {
        if (classes[index] == BidiClass.RightToLeft) return RightToLeftLevel;
        bool isEmbedded = classes[index] switch
        {
            BidiClass.LeftToRight => rightToLeft,
            BidiClass.Number => rightToLeft || FollowsRightToLeft(classes, index),
            _ => true,
        };
        return isEmbedded ? EmbeddedLevel : LeftToRightLevel;
    }

    // Gives marks the class of the previous character, and digits after Arabic letters the class of Arabic digits.
    static void ResolveMarksAndDigits(ReadOnlySpan<char> text, Span<BidiClass> classes, bool rightToLeft)
    {
        const char FirstArabicCharacter = '\u0600';
        bool isAfterArabic = false;
        for (int i = 0; i < classes.Length; i++)
        {
            if (classes[i] == BidiClass.NonspacingMark) classes[i] = i > 0 ? classes[i - 1] : ClassOfParagraph(rightToLeft);
            if (classes[i] == BidiClass.LeftToRight) isAfterArabic = false;
            else if (classes[i] == BidiClass.RightToLeft) isAfterArabic = text[i] >= FirstArabicCharacter;
            else if (classes[i] == BidiClass.Number && isAfterArabic) classes[i] = BidiClass.ArabicNumber;
        }
    }

    // Makes separators and terminators part of a number, or neutral characters.
    static void ResolveNumberPunctuation(Span<BidiClass> classes)
    {
        for (int i = 0; i < classes.Length; i++)
        {
            if (classes[i] == BidiClass.NumberSeparator) ResolveSeparator(classes, i);
            else if (classes[i] == BidiClass.NumberTerminator) ResolveTerminators(classes, i);
        }
    }

    // A separator belongs to a number if it is between two digits of the same kind, as in 1.5.
    static void ResolveSeparator(Span<BidiClass> classes, int index)
    {
        bool hasNeighbours = index > 0 && index + 1 < classes.Length;
        bool isWithinNumber = hasNeighbours && IsNumber(classes[index - 1]) && classes[index - 1] == classes[index + 1];
        classes[index] = isWithinNumber ? classes[index - 1] : BidiClass.Neutral;
    }

    // All terminators next to a number belong to it, as in $5 or 20%.
    static void ResolveTerminators(Span<BidiClass> classes, int start)
    {
        int end = FindRunEnd(classes, start);
        bool followsNumber = start > 0 && classes[start - 1] == BidiClass.Number;
        bool precedesNumber = end < classes.Length && classes[end] == BidiClass.Number;
        classes[start..end].Fill(followsNumber || precedesNumber ? BidiClass.Number : BidiClass.Neutral);
    }

    // Resolves neutral characters. They take the direction of the surrounding text if it is the same on both sides, otherwise the direction
    // of the paragraph.
    static void ResolveNeutrals(Span<BidiClass> classes, bool rightToLeft)
    {
        var paragraph = ClassOfParagraph(rightToLeft);
        for (int i = 0; i < classes.Length; i++)
        {
            if (classes[i] != BidiClass.Neutral) continue;
            int end = FindRunEnd(classes, i);
            var before = i > 0 ? DirectionOf(classes, i - 1) : paragraph;
            var after = end < classes.Length ? DirectionOf(classes, end) : paragraph;
            classes[i..end].Fill(before == after ? before : paragraph);
        }
    }

    // Returns the end of the characters that have the same class as the first one.
    static int FindRunEnd(ReadOnlySpan<BidiClass> classes, int start)
    {
        int end = start + 1;
        while (end < classes.Length && classes[end] == classes[start]) end++;
        return end;
    }

    static BidiClass ClassOfParagraph(bool rightToLeft) => rightToLeft ? BidiClass.RightToLeft : BidiClass.LeftToRight;

    // Returns the direction of a character. Numbers count as right-to-left text, unless they follow left-to-right text.
    static BidiClass DirectionOf(Span<BidiClass> classes, int index)
    {
        bool isLeftToRight = classes[index] == BidiClass.LeftToRight
            || classes[index] == BidiClass.Number && !FollowsRightToLeft(classes, index);
        return isLeftToRight ? BidiClass.LeftToRight : BidiClass.RightToLeft;
    }

    // Whether the last letter before a character is right-to-left. False if there is no letter before it.
    static bool FollowsRightToLeft(Span<BidiClass> classes, int index)
    {
        for (int i = index - 1; i >= 0; i--)
        {
            if (classes[i] is BidiClass.LeftToRight or BidiClass.RightToLeft) return classes[i] == BidiClass.RightToLeft;
        }
        return false;
    }

    static bool IsNumber(BidiClass bidiClass) => bidiClass is BidiClass.Number or BidiClass.ArabicNumber;
}
