using static Mobbi.Treehouse.SortingRegion_TRSK;

namespace Mobbi.Treehouse;

/// <summary>
/// Settings for a round of the sorting game in the skate park: the colour of each deck, and how many skaters belong there.
/// </summary>
/// <param name="SkatersAvailable">Skater prefabs, used in turn.</param>
public sealed record Round_TRSK(RegionColor LeftRegionColor, int LeftSortingRegionMaxSkaters, RegionColor RightRegionColor,
    int RightSortingRegionMaxSkaters, params Tottle_TRSK[] SkatersAvailable)
{
    int nextSkater;

    public Tottle_TRSK GetNextTemplate()
    {
        var prefab = SkatersAvailable[nextSkater % SkatersAvailable.Length];
        nextSkater++;
        return prefab;
    }
}
