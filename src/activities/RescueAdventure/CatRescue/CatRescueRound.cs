namespace Mobbi.RescueAdventure;

/// <summary>Round of the cat rescue: its number of staircase bases, and of distractors, which are pillars that fit no base.</summary>
readonly record struct CatRescueRound(int Bases, int Distractors)
{
    static readonly CatRescueRound[] all = [new(1, 0), new(2, 0), new(3, 0), new(3, 1), new(4, 0), new(4, 1), new(5, 0)];

    /// <summary>Returns the round with the given index. Indices beyond the last round return the last one.</summary>
    public static CatRescueRound Get(int index) => all[Math.Clamp(index, 0, all.Length - 1)];
}
