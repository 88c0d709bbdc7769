namespace Quillmark.Vantaro;

/// <summary>Looks at the calendar once, when the app starts. Scenes that come later keep to what it has found.</summary>
public class VantaroSeasonManager : Component
{
    public static Seasons currentSeason;

    static VantaroSeasonManager() => World.Ended += () => currentSeason = Seasons.Normal;

    /// <summary>Not used: the calendar decides.</summary>
    public Season? seasonSO;

    public VantaroSeasonSO vantaroSeasonLookupSO = VantaroSeasonSO.OfThisEdition;

    protected override void OnEnabled() => GetSystemSeason();

    void GetSystemSeason() => currentSeason = vantaroSeasonLookupSO.GetSeasonForDate(DateTime.Today);
}
