/// <summary>Asset that holds a season.</summary>
public class Season : IShared
{
    public Seasons currentSeason;
}
