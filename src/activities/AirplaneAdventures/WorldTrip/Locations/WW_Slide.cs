namespace Mobbi.AirplaneAdventures;

/// <summary>Ice slide. When tapped, a character at the top slides down.</summary>
public sealed class WW_Slide : Component
{
    public WW_SlideLine slideLine = null!;
    public BaseSnapPeg startPeg = null!;

    public WW_Character? Occupant => startPeg.AttachedItem as WW_Character;
}
