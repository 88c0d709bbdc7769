namespace Quillmark.Vantaro;

/// <summary>Season with its first and last day (inclusive).</summary>
public class VantaroSeason(Seasons contentSeason, SeasonDate startDate, SeasonDate endDate)
{
    public Seasons ContentSeason => contentSeason;

    public SeasonDate StartDate => startDate;

    public SeasonDate EndDate => endDate;

    /// <summary>Whether the season includes a date. The date must be in the year <see cref="SeasonDate.YEAR"/>.</summary>
    internal bool Contains(DateTime date)
    {
        DateTime start = startDate.GetDate();
        DateTime end = endDate.GetDate();
        bool hasStarted = date >= start;
        bool hasNotEnded = date <= end;
        bool spansNewYear = end < start;
        return spansNewYear ? hasStarted || hasNotEnded : hasStarted && hasNotEnded;
    }
}
