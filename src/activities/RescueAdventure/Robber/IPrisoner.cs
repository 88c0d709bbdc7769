namespace Mobbi.RescueAdventure;

/// <summary>A character that can be locked up in the <see cref="Jail"/>. It escapes when the door opens.</summary>
public interface IPrisoner
{
    /// <summary>
    /// Whether the character belongs in the cell. True from the moment when the door closes until it opens, even if the player drags the
    /// character out.
    /// </summary>
    bool IsInJail { get; }

    /// <summary>Lets the character escape. Called when the door opens.</summary>
    void BreakFree(Jail jail);
}

/// <summary>Extension methods that tell whether a character in the yard is free, held or on a peg.</summary>
static class PrisonerExtensions
{
    /// <summary>Length of the hop out of the cell, in units.</summary>
    const float HopLength = 2;

    /// <summary>Whether the character can run and be chased.</summary>
    public static bool IsFree<T>(this T character) where T : Animal, IPrisoner =>
        !character.IsInJail && !character.IsHeld() && !character.IsOnPeg();

    /// <summary>Whether the player drags the character, or it is in the air.</summary>
    public static bool IsHeld(this Animal animal) => animal.IsDragged || animal.IsInAir;

    /// <summary>Whether the character sits or stands on a peg, for instance in the cell.</summary>
    public static bool IsOnPeg(this Animal animal) => animal.SnapPeg is not null;

    /// <summary>Returns a wait for the character's hop out of the cell, towards the player.</summary>
    public static Wait HopOut(this Animal animal, float seconds, float height)
    {
        Vector3 start = animal.Transform.Position;
        Vector3 target = new(start.X, animal.floorLevel, start.Z - HopLength);
        return Wait.Over(seconds, progress => animal.Transform.Position = Curves.Throw(start, target, height, progress));
    }
}
