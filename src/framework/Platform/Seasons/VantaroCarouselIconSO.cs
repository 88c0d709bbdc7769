namespace Quillmark.Vantaro;

/// <summary>An activity's icons for the seasons.</summary>
public class VantaroCarouselIconSO : IShared
{
    public List<VantaroCarouselIcon> icons = [];

    /// <summary>The icon for all seasons that have none of their own.</summary>
    public int normalIconIndex;

    public Texture GetIconForSeason(Seasons newSeason)
    {
        foreach (var entry in icons)
            if (entry.season == newSeason) return entry.icon;
        return icons[normalIconIndex].icon;
    }
}
