namespace Toybox;

/// <summary>Class of a character in the <see cref="BidiAlgorithm"/>, which determines its direction.</summary>
enum BidiClass : byte
{
    LeftToRight,
    RightToLeft,
    Number,
    ArabicNumber,

    /// <summary>Used between digits, for example a comma.</summary>
    NumberSeparator,

    /// <summary>Used next to digits, for example a percent sign.</summary>
    NumberTerminator,

    NonspacingMark,
    Neutral,
}
