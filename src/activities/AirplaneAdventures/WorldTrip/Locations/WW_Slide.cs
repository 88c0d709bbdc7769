namespace Mobbi.AirplaneAdventures;

/// <summary>Ice slide. A character at the top slides down when tapped.</summary>
public sealed class WW_Slide : Component
{
    public WW_SlideLine slideLine = null!;
    public BaseSnapPeg startPeg = null!;

    public WW_Character? Occupant => startPeg.AttachedItem as WW_Character;
}
