/// <summary>A season as an asset.</summary>
public class Season : IShared
{
    public Seasons currentSeason;
}
