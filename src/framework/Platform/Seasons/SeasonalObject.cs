using Quillmark.Vantaro;

/// <summary>Activates its object only in some seasons. The season is checked once, when the object is created.</summary>
public class SeasonalObject : Component
{
    public List<Seasons> seasonsActive = [];

    /// <summary>Not used. The season comes from <see cref="VantaroSeasonManager"/>.</summary>
    public Season? seasonSelector;

    public Seasons GetCurrentSeason() => VantaroSeasonManager.currentSeason;

    protected override void OnCreated() => Object.IsActive = seasonsActive.Contains(GetCurrentSeason());
}
