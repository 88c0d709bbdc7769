namespace Quillmark.Vantaro;

/// <summary>Asset with the dates of all seasons. Where seasons overlap, the one that starts earlier in the year applies.</summary>
public class VantaroSeasonSO : ISharedOnCopy
{
    public const int YEAR = SeasonDate.YEAR;

    public Seasons defaultSeason;

    public List<VantaroSeason> seasons = [];

    public static VantaroSeasonSO Default { get; } = new()
    {
        seasons =
        [
            new(Seasons.ChineseNewYear, new(day: 21, month: 1), new(day: 5, month: 2)),
            new(Seasons.Valentines, new(day: 7, month: 2), new(day: 15, month: 2)),
            new(Seasons.Easter, new(day: 20, month: 3), new(day: 25, month: 4)),
            new(Seasons.MayFlowers, new(day: 1, month: 5), new(day: 31, month: 5)),
            new(Seasons.Summer, new(day: 1, month: 6), new(day: 31, month: 8)),
            new(Seasons.Halloween, new(day: 15, month: 10), new(day: 1, month: 11)),
            new(Seasons.Christmas, new(day: 1, month: 12), new(day: 6, month: 1)),
        ],
    };

    public Seasons GetSeasonForDate(DateTime dateToGet)
    {
        var date = new SeasonDate(dateToGet.Day, dateToGet.Month).GetDate();
        var sortedSeasons = seasons.OrderBy(static season => season.StartDate.GetDate());
        return sortedSeasons.FirstOrDefault(season => season.Contains(date))?.ContentSeason ?? defaultSeason;
    }
}
