namespace Mobbi.RescueAdventure;

/// <summary>Character who can be locked up in the <see cref="Jail"/>, and escapes when its door opens.</summary>
public interface IPrisoner
{
    /// <summary>
    /// Whether the character is a prisoner. True from when the cell door closes until it opens, even if the player drags the character out.
    /// </summary>
    bool IsInJail { get; }

    /// <summary>Makes the character escape from the cell. Called when its door opens.</summary>
    void BreakFree(Jail jail);
}

/// <summary>
/// Extension methods for characters in the police station's yard: whether they are free, held or on a peg, and their hop out of jail.
/// </summary>
static class PrisonerExtensions
{
    /// <summary>Length of the hop out of the jail cell, in units.</summary>
    const float HopLength = 2;

    /// <summary>Whether the character can take part in a chase: neither a prisoner, nor held by the player, nor on a peg.</summary>
    public static bool IsFree<T>(this T character) where T : Animal, IPrisoner =>
        !character.IsInJail && !character.IsHeld() && !character.IsOnPeg();

    /// <summary>Whether the character is being dragged, or is in mid-air.</summary>
    public static bool IsHeld(this Animal animal) => animal.IsDragged || animal.IsInAir;

    /// <summary>Whether the character is attached to a <see cref="BaseSnapPeg"/>, such as the one in the jail cell.</summary>
    public static bool IsOnPeg(this Animal animal) => animal.SnapPeg is not null;

    /// <summary>
    /// Makes the character hop out of the jail cell towards the player. The returned <see cref="Wait"/> ends with the hop.
    /// </summary>
    public static Wait HopOut(this Animal animal, float seconds, float height)
    {
        Vector3 start = animal.Transform.Position;
        Vector3 target = new(start.X, animal.floorLevel, start.Z - HopLength);
        return Wait.Over(seconds, progress => animal.Transform.Position = Curves.GetThrowPosition(start, target, height, progress));
    }
}
