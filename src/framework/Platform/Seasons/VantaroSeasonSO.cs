namespace Quillmark.Vantaro;

/// <summary>Asset with the seasons of the year. If two seasons overlap, the one that begins earlier in the year is used.</summary>
public class VantaroSeasonSO : ISharedOnCopy
{
    public const int YEAR = SeasonDate.YEAR;

    public Seasons defaultSeason;

    public List<VantaroSeason> seasons = [];

    public static VantaroSeasonSO Default { get; } = new()
    {
        seasons =
        [
            new(Seasons.ChineseNewYear, new(21, 1), new(5, 2)),
            new(Seasons.Valentines, new(7, 2), new(15, 2)),
            new(Seasons.Easter, new(20, 3), new(25, 4)),
            new(Seasons.MayFlowers, new(1, 5), new(31, 5)),
            new(Seasons.Summer, new(1, 6), new(31, 8)),
            new(Seasons.Halloween, new(15, 10), new(1, 11)),
            new(Seasons.Christmas, new(1, 12), new(6, 1)),
        ],
    };

    public Seasons GetSeasonForDate(DateTime dateToGet)
    {
        var day = new SeasonDate(dateToGet.Day, dateToGet.Month).GetDate();
        foreach (var season in seasons.OrderBy(static season => season.StartDate.GetDate()))
        {
            DateTime start = season.StartDate.GetDate();
            DateTime end = season.EndDate.GetDate();
            bool spansNewYear = end < start;
            bool hasStarted = day >= start;
            bool hasNotEnded = day <= end;
            bool isInSeason = spansNewYear ? hasStarted || hasNotEnded : hasStarted && hasNotEnded;
            if (isInSeason) return season.ContentSeason;
        }
        return defaultSeason;
    }
}
