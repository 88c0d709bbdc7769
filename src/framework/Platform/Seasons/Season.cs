/// <summary>A season as an asset, for those who hold one.</summary>
public class Season : IShared
{
    public Seasons currentSeason;

    public Seasons CurrentSeason => currentSeason;
}
