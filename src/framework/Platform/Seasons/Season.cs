/// <summary>Asset that refers to a season.</summary>
public class Season : ISharedOnCopy
{
    public Seasons currentSeason;
}
