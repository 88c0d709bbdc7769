namespace Mobbi.AirplaneAdventures;

/// <summary>Location of the world trip: the beach of an island, with a branch for the toucan.</summary>
public sealed class Island : WW_Location
{
    public BaseSnapPeg pegTree = null!;

    internal override WW_Controller.AudioId Music => WW_Controller.AudioId.IslandMusicLoop;

    internal override WW_Controller.AudioId Ambient => WW_Controller.AudioId.IslandAmbient;

    public bool PlaceInTree(WW_Character character) => TryPlaceOnPeg(character, pegTree);
}
