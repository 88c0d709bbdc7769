namespace Mobbi.AirplaneAdventures;

/// <summary>Whoever is put on its top goes down at a tap.</summary>
public sealed class WW_Slide : Component
{
    public WW_SlideLine slideLine = null!;
    public BaseSnapPeg startPeg = null!;

    public WW_Character? Occupant => startPeg.AttachedItem as WW_Character;
}
