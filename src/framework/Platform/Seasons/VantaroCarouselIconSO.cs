namespace Quillmark.Vantaro;

/// <summary>Asset with the main menu icons of an activity for different seasons.</summary>
public class VantaroCarouselIconSO : ISharedOnCopy
{
    public List<VantaroCarouselIcon> icons = [];

    /// <summary>Index of the activity's default icon, used in seasons without an icon of their own.</summary>
    public int normalIconIndex;

    public Texture GetIconForSeason(Seasons newSeason)
    {
        foreach (var entry in icons)
            if (entry.season == newSeason) return entry.icon;
        return icons[normalIconIndex].icon;
    }
}
