namespace Mobbi.AirplaneAdventures;

/// <summary>Location of the world trip: the beach of an island, with a branch for the toucan.</summary>
public sealed class Island : WW_Location
{
    public BaseSnapPeg pegTree = null!;

    public bool PlaceInTree(WW_Character character) => TryPlaceOnPeg(character, pegTree);
}
