namespace Mobbi.RescueAdventure;

/// <summary>Number of staircase bases, and of surplus pillars that fit no base, in a round of the cat rescue.</summary>
readonly record struct CatRescueRound(int Bases, int Distractors)
{
    static readonly CatRescueRound[] all = [new(1, 0), new(2, 0), new(3, 0), new(3, 1), new(4, 0), new(4, 1), new(5, 0)];

    /// <summary>Returns the round with the given index, or the last defined round if the index is too high.</summary>
    public static CatRescueRound Get(int index) => all[Math.Clamp(index, 0, all.Length - 1)];
}
