namespace Mobbi.RescueAdventure;

/// <summary>Implemented by characters who can be locked up in the <see cref="Jail"/>, and escape when its door opens.</summary>
public interface IPrisoner
{
    /// <summary>
    /// Whether the character belongs in the jail cell. True from the moment when the door closes until it opens, even if the player drags
    /// the character out.
    /// </summary>
    bool IsInJail { get; }

    /// <summary>Makes the character escape from the jail cell. Called when the cell's door opens.</summary>
    void BreakFree(Jail jail);
}

/// <summary>
/// Extension methods that check whether a character in the police station's yard is free, held by the player, or on a peg.
/// </summary>
static class PrisonerExtensions
{
    /// <summary>Length of a character's hop out of the jail cell, in units.</summary>
    const float HopLength = 2;

    /// <summary>Whether the character is free to run and to be chased.</summary>
    public static bool IsFree<T>(this T character) where T : Animal, IPrisoner =>
        !character.IsInJail && !character.IsHeld() && !character.IsOnPeg();

    /// <summary>Whether the player is dragging the character, or the character is in mid-air.</summary>
    public static bool IsHeld(this Animal animal) => animal.IsDragged || animal.IsInAir;

    /// <summary>Whether the character is attached to a snap peg (<see cref="BaseSnapPeg"/>), such as the one in the jail cell.</summary>
    public static bool IsOnPeg(this Animal animal) => animal.SnapPeg is not null;

    /// <summary>
    /// Makes the character hop out of the jail cell towards the player, and returns a <see cref="Wait"/> for the end of the hop.
    /// </summary>
    public static Wait HopOut(this Animal animal, float seconds, float height)
    {
        Vector3 start = animal.Transform.Position;
        Vector3 target = new(start.X, animal.floorLevel, start.Z - HopLength);
        return Wait.Over(seconds, progress => animal.Transform.Position = Curves.GetThrowPosition(start, target, height, progress));
    }
}
