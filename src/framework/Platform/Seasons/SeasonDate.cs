namespace Quillmark.Vantaro;

/// <summary>Day and month without a year, such as 24 December.</summary>
public struct SeasonDate(int day, int month)
{
    /// <summary>Year used to compare dates. A leap year, so that 29 February is valid.</summary>
    public const int YEAR = 2000;

    public int day = day;
    public int month = month;

    public readonly DateTime GetDate() => new(YEAR, month, day);
}
