namespace Mobbi.AirplaneAdventures;

/// <summary>The bamboo grove, with a branch and a stump to sit on.</summary>
public sealed class China : WW_Location
{
    public BaseSnapPeg pegTree = null!;

    public bool PlaceInTree(WW_Character character) => Place(character, pegTree);
}
