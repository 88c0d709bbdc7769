/// <summary>Asset that holds a season, so that scene data can refer to it.</summary>
public class Season : ISharedOnCopy
{
    public Seasons currentSeason;
}
