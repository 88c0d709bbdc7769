namespace Toybox;

/// <summary>Bidirectional character class, from which the <see cref="BidiAlgorithm"/> determines the text direction.</summary>
enum BidiClass : byte
{
    LeftToRight,
    RightToLeft,
    Number,
    ArabicNumber,

    /// <summary>Separator between digits, such as a comma.</summary>
    NumberSeparator,

    /// <summary>Symbol next to digits, such as a percent sign.</summary>
    NumberTerminator,

    NonspacingMark,
    Neutral,
}
