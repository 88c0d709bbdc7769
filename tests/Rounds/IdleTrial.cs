namespace Toybox.Rounds;

/// <summary>Nobody touches anything. Finds a place that never invites, or piles up routines, glides or objects.</summary>
static class IdleTrial
{
    // Seconds: the greeting on arrival is no invitation, and the place is left alone for three spells.
    const float Greeting = 4, Spell = 60;

    // So many more in each spell are a pile. Something that fills up once and then stays is none.
    const int Growth = 3;

    static readonly (string What, Func<int> Count)[] heaps =
    [
        ("Routines", () => Routine.Count),
        ("Glides", () => Tweens.Count),
        ("Objects", () => Scenes.FindAll<Transform>(inactive: true).Count),
    ];

    public static void Run(Setting setting)
    {
        using var sitting = new Sitting(setting) { Stage = "while nobody touches anything" };
        sitting.Tour.Arrive();
        sitting.Run(Greeting);
        AwaitInvitation(sitting);
        int[] first = Fewest(sitting), second = Fewest(sitting), third = Fewest(sitting);
        for (int i = 0; i < heaps.Length; i++)
            if (second[i] > first[i] + Growth && third[i] > second[i] + Growth)
                throw sitting.Fault($"{heaps[i].What} pile up: {first[i]}, {second[i]} and {third[i]} in three minutes in a row.");
        sitting.Stage = "after nobody has touched anything for minutes";
        sitting.Tour.Arrive();
        sitting.Play();
    }

    static void AwaitInvitation(Sitting sitting)
    {
        var (round, tour) = (sitting.NewRound(), sitting.Tour);
        HashSet<PlayingSound> old = [.. Sound.Playing];
        var toys = Scenes.FindAll<Animator>()
            .Where(toy => tour.Owns(toy.Object) && Pointers.ListenerAbove<IPointerListener>(toy.Object) is not null)
            .Select(toy => (Toy: toy, State: toy.StateHash())).ToList();
        sitting.Await("the place invites the child to play", () => !tour.IsHere || (round.IsInviting ?? Stirs()), Spell);

        bool Stirs() => Sound.Playing.Any(sound => sound is { IsShort: true, Loudness: > 0 } && !old.Contains(sound))
            || toys.Exists(known => known.Toy.IsAlive && !known.Toy.IsCalm && known.Toy.StateHash() != known.State);
    }

    // The fewest of each heap in the second half of a spell.
    static int[] Fewest(Sitting sitting)
    {
        int[] fewest = [.. heaps.Select(_ => int.MaxValue)];
        for (float seconds = 0; seconds < Spell; seconds++)
        {
            sitting.Run(1);
            if (!sitting.Tour.IsHere) sitting.Tour.Arrive();
            if (seconds < Spell / 2) continue;
            for (int i = 0; i < heaps.Length; i++) fewest[i] = Math.Min(fewest[i], heaps[i].Count());
        }
        return fewest;
    }
}
