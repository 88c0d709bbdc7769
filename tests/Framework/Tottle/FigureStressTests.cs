using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.States;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

public sealed class FigureStressTests
{
    const int DisturbanceCount = 30;

    /// <summary>Maximum time for all figures to become idle after the last random touch, in seconds.</summary>
    const float SettleSeconds = 12;

    [Fact]
    public void Figures_become_idle_after_random_touches_and_commands()
    {
        List<string> faults = [];
        for (int seed = 1; seed <= 100; seed++)
        {
            string? fault = RunStressTest(seed);
            if (fault is not null) faults.Add($"Seed {seed}: {fault}");
        }

        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }

    /// <summary>Stress test: interrupts two figures with random touches and commands.</summary>
    /// <returns>The first fault that remains after all touches and commands have ended, or null.</returns>
    static string? RunStressTest(int seed)
    {
        var play = PlaySession.Open<FlatTestScene>(seed);
        AttachPoint[] seats =
            [TestFigures.CreateSeat("Stool", -1, .2f), TestFigures.CreateSeat("Chair", 3), TestFigures.CreateSeat("Swing", 5, 2)];
        var figures = CreateFigures(seats);
        CreateProps(figures);
        var fuzzer = new TouchFuzzer(seed);
        Pointers.Simulator = fuzzer;
        for (int i = 0; i < DisturbanceCount; i++)
        {
            DisturbRandomly(GameRandom.Pick(figures), GameRandom.Pick(seats));
            play.Wait(GameRandom.Range(.1f, 1));
        }
        fuzzer.Stop();
        play.Wait(SettleSeconds);
        return figures.Select(FindFault).FirstOrDefault(static fault => fault is not null);
    }

    static MobbiTottle[] CreateFigures(AttachPoint[] seats)
    {
        MobbiTottle[] figures = [TestFigures.Create<MobbiTottle>(name: "Leo", -3), TestFigures.Create<SkittishTottle>(name: "Mia", 1)];
        foreach (var figure in figures) figure.AddAttachPoints(seats);
        return figures;
    }

    /// <summary>Creates an apple and a ball that any of the figures can hold.</summary>
    static void CreateProps(MobbiTottle[] figures)
    {
        BaseProp[] props =
            [TestFigures.CreateProp<Food>("Apple", x: -5), TestFigures.CreateProp<RotatingTouchable>("Ball", LeftHand | BothHands, x: 4)];
        foreach (var prop in props)
            foreach (var figure in figures) prop.AddAttachPoints(figure.GetAllInChildren<PropHoldPoint>());
    }

    // Gives a figure a random command, as a scene could do at any time.
    static void DisturbRandomly(MobbiTottle figure, AttachPoint seat)
    {
        var floorPosition = figure.Transform.Position with { Y = 0 };
        Action[] commands =
        [
            () => figure.Celebrate(),
            () => figure.JumpToAttachPoint(seat, duration: .5f, Utils.JumpCurve),
            () => figure.SeekAttachPoint(seat, stoppingDistance: .1f),
            () => figure.AttachToPoint(seat),
            () => (figure.HeldProps.FirstOrDefault() as BaseProp)?.Release(),
            () => figure.TrySetState(new IdleState()),
            () => figure.TrySetState(new ThrowingState(new IdleState())),
            () => (figure as SkittishTottle)?.Alarm(seat, seat.Transform),
            () => figure.JumpTo(new SceneObject(name: "Floor").Transform, duration: .5f, Utils.JumpCurve),
            () => figure.TrySetState(new BounceOnButtState(floorPosition)),
        ];
        GameRandom.Pick(commands)();
    }

    static string? FindFault(MobbiTottle figure)
    {
        var animator = figure.animator;
        var position = figure.Transform.Position;
        var expectedPosition = figure.AttachPoint?.Transform.Position ?? position with { Y = 0 };
        bool hasRaisedArm = figure.GetArmLifts() != (0, 0);
        if (!figure.IsIdle) return $"{figure.Name} never ends {figure.StateName()}.";
        if (Vector3.Distance(position, expectedPosition) > .01f) return $"{figure.Name} is neither on the floor nor on its seat.";
        if (animator.IsInAir) return $"{figure.Name} hangs on the ground.";
        if (animator.IsSitting != figure.IsAttached) return $"{figure.Name} sits on nothing, or stands on a seat.";
        if ((hasRaisedArm || animator.IsHoldingItem) != figure.IsHoldingProp)
            return $"{figure.Name} holds nothing, or lets its arms hang.";
        return null;
    }
}
