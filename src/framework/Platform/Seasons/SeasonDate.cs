namespace Quillmark.Vantaro;

/// <summary>A day that comes every year.</summary>
public struct SeasonDate(int day, int month)
{
    /// <summary>A leap year, so that every day has its place.</summary>
    public const int YEAR = 2000;

    public int day = day;
    public int month = month;

    public readonly DateTime GetDate() => new(YEAR, month, day);
}
