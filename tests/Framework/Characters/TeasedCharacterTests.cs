using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class TeasedCharacterTests
{
    [Fact]
    public void Whatever_a_child_and_the_story_do_to_older_figures_at_once_in_the_end_they_stand_or_sit()
    {
        List<string> ailments = [];
        for (int seed = 1; seed <= 60; seed++)
            if (RunStressTest(seed) is { } ailment) ailments.Add($"Seed {seed}: {ailment}");
        Assert.True(ailments.Count == 0, string.Join("\n", ailments));
    }

    /// <returns>What is wrong with one of them when everybody has let go.</returns>
    static string? RunStressTest(int seed)
    {
        var play = PlaySession.Open<FlatTestScene>(seed);
        AbstractCharacter[] figures = [Farm.Add<Human>("Leo", -3),
            Farm.Add<ComplexCharacter>("Mia", 1, configure: character => character.Object.Add<Walker>()),
            Farm.Add<DraggableCharacter>("Tom", -1, configure: character => character.Object.Add<DraggableItem>()), Farm.Add<Animal>("Pig",
                4)];
        BaseSnapPeg[] pegs = [Farm.CreatePeg<BaseSnapPeg>("Stool", -2, .4f), Farm.CreatePeg<BaseSnapPeg>("Perch", 3, 2)];
        foreach (var figure in figures)
        {
            (figure as Animal)?.AddSnapPegs(pegs);
            figure.Get<DraggableItem>()?.AddSnapPegs(pegs);
        }
        play.Wait(Time.FrameSeconds);
        var child = new TouchFuzzer(seed);
        Pointers.Simulator = child;
        for (int i = 0; i < 30; i++)
        {
            var figure = GameRandom.Pick(figures);
            DisturbRandomly(figure, GameRandom.Pick(pegs));
            play.Wait(GameRandom.Range(.1f, .6f));
            figure.Object.IsActive = true;
        }
        child.Stop();
        play.Wait(12);
        if (Array.Find(pegs, static peg => peg.AttachedItem is null && !peg.IsAvailable) is { } kept)
            return $"{kept.Name} is kept for nobody.";
        return figures.Select(Ailment).FirstOrDefault(static ailment => ailment is not null);
    }

    // What stories do.
    static void DisturbRandomly(AbstractCharacter figure, BaseSnapPeg peg)
    {
        switch (GameRandom.Range(0, 8))
        {
            case 0: figure.Motions.HopTo(new SceneObject("Spot").Transform); break;
            case 1: figure.Motions.HopOnto(peg); break;
            case 2: figure.Motions.PlayAnimation("Jump"); break;
            case 3: figure.Do(task => TakeSeat(task, peg)); break;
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
        if (!task.Reserve(peg)) yield break;
        yield return task.GoTo(default);
        yield return task.HopOnto(peg);
    }

    static string? Ailment(AbstractCharacter figure)
    {
        var position = figure.Transform.Position;
        var home = figure.Seat?.Transform.Position ?? position with { Y = 0 };
        string? ailment = figure.IsDragged || figure.Motions.IsMoving || figure.IsBusy ? "never has time"
            : Vector3.Distance(position, home) > .05f ? "is neither on the floor nor on its seat"
            : figure.IsInAir ? "hangs on the ground"
            : figure.CurrentWalkSpeed != 0 ? "walks on the spot" : null;
        return ailment is null ? null : $"{figure.Name} {ailment}.";
    }
}
