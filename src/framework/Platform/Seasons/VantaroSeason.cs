namespace Quillmark.Vantaro;

/// <summary>Season with its first and last day, both included.</summary>
public class VantaroSeason(Seasons contentSeason, SeasonDate startDate, SeasonDate endDate)
{
    public Seasons ContentSeason => contentSeason;

    public SeasonDate StartDate => startDate;

    public SeasonDate EndDate => endDate;

    /// <summary>Whether a date of the year <see cref="SeasonDate.YEAR"/> is in the season.</summary>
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
