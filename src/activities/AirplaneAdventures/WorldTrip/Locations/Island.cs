namespace Mobbi.AirplaneAdventures;

/// <summary>World trip location on an island: a beach with a branch for the toucan.</summary>
public sealed class Island : WW_Location
{
    public BaseSnapPeg pegTree = null!;

    internal override WW_Controller.AudioId Music => WW_Controller.AudioId.IslandMusicLoop;

    internal override WW_Controller.AudioId Ambient => WW_Controller.AudioId.IslandAmbient;

    public bool PlaceInTree(WW_Character character) => TryPlaceOnPeg(character, pegTree);
}
