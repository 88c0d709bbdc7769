namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Location that the world trip's plane visits. Its objects and characters are its children, so that they are shown and hidden together.
/// </summary>
public class WW_Location : Component
{
    // Position of locations that the plane is not visiting. Far away, so that their snap pegs and ice have no effect.
    static readonly Vector3 hiddenPosition = new(0, -50, 0);

    /// <summary>Snap pegs for characters and items of any size.</summary>
    public BaseSnapPeg[] pegs = [];

    /// <summary>Snap pegs for small characters only.</summary>
    public BaseSnapPeg[] pegsOversizedRestricted = [];

    public LightingPreset lighting = LightingPresets.Day;

    internal virtual WW_Controller.AudioId Music => WW_Controller.AudioId.Null;

    /// <summary>Ambient loop of the location, such as waves or wind.</summary>
    internal virtual WW_Controller.AudioId Ambient => WW_Controller.AudioId.Null;

    /// <summary>Called when the plane has landed at this location, and when the world trip starts here.</summary>
    public virtual void Arrived() { }

    /// <summary>Shows the location with its scenery and characters.</summary>
    public void Show()
    {
        // The location is moved while inactive, because falling and sliding characters depend on the height of the ground.
        Transform.LocalPosition = default;
        Object.IsActive = true;
    }

    /// <summary>Hides the location, and moves it far away so that nothing snaps to its pegs.</summary>
    public void Hide()
    {
        Object.IsActive = false;
        Transform.LocalPosition = hiddenPosition;
    }

    /// <summary>Attaches a character to one of the location's snap pegs. Returns false if the peg is occupied.</summary>
    protected static bool TryPlaceOnPeg(WW_Character character, BaseSnapPeg peg)
    {
        if (!peg.IsAvailableAndUnoccupied) return false;
        character.SnapToPeg(peg);
        return true;
    }
}
