using Quillmark.Vantaro;

/// <summary>Is there in its seasons only. It decides once, when it is created.</summary>
public class SeasonalObject : Component
{
    public List<Seasons> seasonsActive = [];

    /// <summary>Not used: all follow the calendar of <see cref="VantaroSeasonManager"/>.</summary>
    public Season? seasonSelector;

    public Seasons GetCurrentSeason() => VantaroSeasonManager.currentSeason;

    protected override void OnCreated() => Object.IsActive = seasonsActive.Contains(GetCurrentSeason());
}
