using static Mobbi.Treehouse.SortingRegion_TRSK;

namespace Mobbi.Treehouse;

/// <summary>What is sorted in one round: the colours of the decks and how many skaters each takes.</summary>
/// <param name="SkatersAvailable">Copied in turn.</param>
public sealed record Round_TRSK(RegionColor LeftRegionColor, int LeftSortingRegionMaxSkaters, RegionColor RightRegionColor,
    int RightSortingRegionMaxSkaters, params Tottle_TRSK[] SkatersAvailable)
{
    int next;

    public Tottle_TRSK GetNextTemplate() => SkatersAvailable[next++ % SkatersAvailable.Length];
}
