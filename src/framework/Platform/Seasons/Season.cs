/// <summary>Asset that holds a season.</summary>
public class Season : ISharedOnCopy
{
    public Seasons currentSeason;
}
