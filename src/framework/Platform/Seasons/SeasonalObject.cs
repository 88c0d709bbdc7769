using Quillmark.Vantaro;

/// <summary>Activates its object only in certain seasons. The season is checked once, when the object is created.</summary>
public class SeasonalObject : Component
{
    public List<Seasons> seasonsActive = [];

    /// <summary>Season assigned in the scene data. Not used, because <see cref="VantaroSeasonManager"/> determines the season.</summary>
    public Season? seasonSelector;

    public Seasons GetCurrentSeason() => VantaroSeasonManager.currentSeason;

    protected override void OnCreated() => Object.IsActive = seasonsActive.Contains(GetCurrentSeason());
}
