namespace Quillmark.Vantaro;

/// <summary>Day and month without a year, such as 24 December.</summary>
public struct SeasonDate(int day, int month)
{
    /// <summary>Year that is used for the comparison of dates. It is a leap year, so that it contains every day.</summary>
    public const int YEAR = 2000;

    public int day = day;
    public int month = month;

    public readonly DateTime GetDate() => new(YEAR, month, day);
}
