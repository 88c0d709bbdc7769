namespace Quillmark.Vantaro;

/// <summary>Determines the current season from the date when the app starts. The season does not change while the app is running.</summary>
public class VantaroSeasonManager : Component
{
    public static Seasons currentSeason;

    /// <summary>Season from the scene data. Not used, because the season is determined by the date.</summary>
    public Season? seasonSO;

    public VantaroSeasonSO vantaroSeasonLookupSO = VantaroSeasonSO.Default;

    static VantaroSeasonManager() => World.Ended += () => currentSeason = Seasons.Normal;

    protected override void OnEnabled() => GetSystemSeason();

    void GetSystemSeason() => currentSeason = vantaroSeasonLookupSO.GetSeasonForDate(DateTime.Today);
}
