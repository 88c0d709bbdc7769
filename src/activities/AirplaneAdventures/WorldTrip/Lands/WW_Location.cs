namespace Mobbi.AirplaneAdventures;

/// <summary>A land that the plane visits. All that belongs to it hangs on it, and comes and goes with it.</summary>
public class WW_Location : Component
{
    /// <summary>For everybody and everything; and for small figures only.</summary>
    public BaseSnapPeg[] pegs = [], pegsOversizedRestricted = [];

    public LightingPreset mood = LightingPresets.Day;

    /// <summary>The plane has landed here, or the trip begins here.</summary>
    public virtual void Arrived() { }

    /// <summary>False if the peg is taken.</summary>
    protected static bool Place(WW_Character character, BaseSnapPeg peg)
    {
        if (!peg.IsAvailableAndUnoccupied) return false;
        character.SnapToPeg(peg);
        return true;
    }
}
