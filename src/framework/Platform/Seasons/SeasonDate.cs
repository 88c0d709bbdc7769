namespace Quillmark.Vantaro;

/// <summary>Day of the year.</summary>
public struct SeasonDate(int day, int month)
{
    /// <summary>Year in which dates are compared. A leap year, so that it has every day.</summary>
    public const int YEAR = 2000;

    public int day = day;
    public int month = month;

    public readonly DateTime GetDate() => new(YEAR, month, day);
}
