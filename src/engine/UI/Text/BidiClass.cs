namespace Toybox;

/// <summary>Bidirectional class of a character, from which the <see cref="BidiAlgorithm"/> determines the writing direction.</summary>
enum BidiClass : byte
{
    LeftToRight,
    RightToLeft,
    Number,
    ArabicNumber,

    /// <summary>Character between digits, for example a comma.</summary>
    NumberSeparator,

    /// <summary>Character next to digits, for example a percent sign.</summary>
    NumberTerminator,

    NonspacingMark,
    Neutral,
}
