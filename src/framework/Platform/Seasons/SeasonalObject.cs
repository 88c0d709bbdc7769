using Quillmark.Vantaro;

/// <summary>Shows its object only in certain seasons. The season is only checked when the object is created.</summary>
public class SeasonalObject : Component
{
    public List<Seasons> seasonsActive = [];

    /// <summary>Season from the scene data. Not used, because <see cref="VantaroSeasonManager"/> determines the season.</summary>
    public Season? seasonSelector;

    public Seasons GetCurrentSeason() => VantaroSeasonManager.currentSeason;

    protected override void OnCreated() => Object.IsActive = seasonsActive.Contains(GetCurrentSeason());
}
