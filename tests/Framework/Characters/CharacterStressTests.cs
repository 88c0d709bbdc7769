using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class CharacterStressTests
{
    [Fact]
    public void Characters_stand_or_sit_after_random_touches_and_tasks()
    {
        List<string> faults = [];
        for (int seed = 1; seed <= 60; seed++)
        {
            string? fault = RunStressTest(seed);
            if (fault is not null) faults.Add($"Seed {seed}: {fault}");
        }

        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>Stress test: interrupts four characters with random touches and tasks.</summary>
    /// <returns>The first fault that remains after all touches and tasks have ended, or null.</returns>
    static string? RunStressTest(int seed)
    {
        var play = PlaySession.Open<FlatTestScene>(seed);
        var figures = AddFigures();
        var pegs = AddPegs(figures);
        play.Wait(Time.FrameSeconds);
        DisturbFigures(play, figures, pegs, seed);
        play.Wait(12);
        if (FindLostPeg(pegs) is { } lostPeg) return $"{lostPeg.Name} is still reserved.";
        return figures.Select(FindFault).FirstOrDefault(static fault => fault is not null);
    }

    static AbstractCharacter[] AddFigures() =>
    [
        TestCharacters.Add<Human>("Leo", -3),
        TestCharacters.Add<ComplexCharacter>("Mia", 1, configure: character => character.Object.Add<Walker>()),
        TestCharacters.Add<DraggableCharacter>("Tom", -1, configure: character => character.Object.Add<DraggableItem>()),
        TestCharacters.Add<Animal>("Pig", 4),
    ];

    /// <summary>Adds two pegs, each of which accepts any of the characters.</summary>
    static BaseSnapPeg[] AddPegs(AbstractCharacter[] figures)
    {
        BaseSnapPeg[] pegs =
            [TestCharacters.CreatePeg<BaseSnapPeg>("Stool", -2, .4f), TestCharacters.CreatePeg<BaseSnapPeg>("Perch", 3, 2)];
        foreach (var figure in figures)
        {
            (figure as Animal)?.AddSnapPegs(pegs);
            figure.Get<DraggableItem>()?.AddSnapPegs(pegs);
        }
        return pegs;
    }

    static void DisturbFigures(PlaySession play, AbstractCharacter[] figures, BaseSnapPeg[] pegs, int seed)
    {
        var fuzzer = new TouchFuzzer(seed);
        Pointers.Simulator = fuzzer;
        for (int i = 0; i < 30; i++)
        {
            var figure = GameRandom.Pick(figures);
            DisturbRandomly(figure, GameRandom.Pick(pegs));
            play.Wait(GameRandom.Range(.1f, .6f));
            figure.Object.IsActive = true;
        }
        fuzzer.Stop();
    }

    static BaseSnapPeg? FindLostPeg(BaseSnapPeg[] pegs) =>
        Array.Find(pegs, static peg => peg.AttachedItem is null && !peg.IsAvailable);

    // Starts a random task or event on a character, as a scene could do at any time.
    static void DisturbRandomly(AbstractCharacter figure, BaseSnapPeg peg)
    {
        switch (GameRandom.Range(0, 8))
        {
            case 0: figure.Motions.HopTo(new SceneObject(name: "Spot").Transform); break;
            case 1: figure.Motions.HopOnto(peg); break;
            case 2: figure.Motions.PlayAnimation("Jump"); break;
            case 3: figure.StartTask(task => TakeSeat(task, peg)); break;
            case 4: (figure as Human)?.Bump(); break;
            case 5: figure.Object.IsActive = false; break;
            case 6 when !figure.IsDragged && figure.CanSitOn(peg):
                figure.LetGo();
                figure.SitOn(peg);
                break;
        }
    }

    static IEnumerator<Wait> TakeSeat(CharacterTask task, BaseSnapPeg peg)
    {
        if (!task.TryReserve(peg)) yield break;
        yield return task.GoTo(default);
        yield return task.HopOnto(peg);
    }

    static string? FindFault(AbstractCharacter figure)
    {
        var position = figure.Transform.Position;
        var expectedPosition = figure.Seat?.Transform.Position ?? position with { Y = 0 };
        if (figure.IsDragged || figure.Motions.IsMoving || figure.IsBusy) return $"{figure.Name} never becomes idle.";
        if (Vector3.Distance(position, expectedPosition) > .05f) return $"{figure.Name} is neither on the floor nor on its seat.";
        if (figure.IsInAir) return $"{figure.Name} hangs on the ground.";
        return figure.CurrentWalkSpeed != 0 ? $"{figure.Name} walks on the spot." : null;
    }
}
