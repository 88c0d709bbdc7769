namespace Quillmark.Vantaro;

/// <summary>Season with its first and last day, both included.</summary>
public class VantaroSeason(Seasons contentSeason, SeasonDate startDate, SeasonDate endDate)
{
    public Seasons ContentSeason => contentSeason;

    public SeasonDate StartDate => startDate;

    public SeasonDate EndDate => endDate;
}
