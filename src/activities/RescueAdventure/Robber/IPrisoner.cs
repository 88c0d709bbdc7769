namespace Mobbi.RescueAdventure;

/// <summary>Somebody who can be put behind bars, and hops out as soon as the door opens.</summary>
public interface IPrisoner
{
    /// <summary>From when the door has shut on him until it opens for him. Carried off by a finger, he still has to go back.</summary>
    bool IsInJail { get; }

    void BreakFree(Jail jail);
}

/// <summary>How things stand with somebody in the yard: on his own feet, held, or on a peg.</summary>
static class PrisonerExtensions
{
    const float HopLength = 2;

    /// <summary>He can run, and be run after.</summary>
    public static bool IsFree<T>(this T who) where T : Animal, IPrisoner => !who.IsInJail && !who.IsHeld() && !who.IsOnPeg();

    /// <summary>A finger has him, or he flies.</summary>
    public static bool IsHeld(this Animal animal) => animal.IsDragged || animal.IsInAir;

    public static bool IsOnPeg(this Animal animal) => animal.SnapPeg is not null;

    /// <summary>For him to run: leaps out of the cell, towards the viewer.</summary>
    public static Wait HopOut(this Animal animal, float seconds, float height)
    {
        Vector3 from = animal.Transform.Position;
        Vector3 to = new(from.X, animal.floorLevel, from.Z - HopLength);
        return Wait.Over(seconds, progress => animal.Transform.Position = Curves.Throw(from, to, height, progress));
    }
}
