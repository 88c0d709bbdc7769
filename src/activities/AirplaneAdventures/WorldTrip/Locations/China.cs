namespace Mobbi.AirplaneAdventures;

/// <summary>World trip location in China: a bamboo grove with a branch and a tree stump to sit on.</summary>
public sealed class China : WW_Location
{
    public BaseSnapPeg pegTree = null!;
    public BaseSnapPeg pegGround = null!;

    internal override WW_Controller.AudioId Music => WW_Controller.AudioId.ChinaMusicLoop;

    internal override WW_Controller.AudioId Ambient => WW_Controller.AudioId.ChinaAmbient;

    public bool PlaceInTree(WW_Character character) => TryPlaceOnPeg(character, pegTree);

    public bool PlaceOnGround(WW_Character character) => TryPlaceOnPeg(character, pegGround);
}
