namespace Quillmark.Vantaro;

/// <summary>From when to when a season lasts, both days included.</summary>
public class VantaroSeason(Seasons contentSeason, SeasonDate startDate, SeasonDate endDate)
{
    public Seasons ContentSeason => contentSeason;

    public SeasonDate StartDate => startDate;

    public SeasonDate EndDate => endDate;
}
