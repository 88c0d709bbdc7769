using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.States;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

public sealed class TeasedFigureTests
{
    [Fact]
    public void Whatever_a_child_and_the_story_do_to_figures_at_once_in_the_end_they_have_time()
    {
        List<string> ailments = [];
        for (int seed = 1; seed <= 100; seed++)
            if (RunStressTest(seed) is { } ailment) ailments.Add($"Seed {seed}: {ailment}");
        Assert.True(ailments.Count == 0, string.Join("\n", ailments));
    }

    /// <returns>What is wrong with one of them when everybody has let go.</returns>
    static string? RunStressTest(int seed)
    {
        var play = PlaySession.Open<FlatTestScene>(seed);
        MobbiTottle[] figures = [TestFigures.Create<MobbiTottle>("Leo", -3), TestFigures.Create<SkittishTottle>("Mia", 1)];
        AttachPoint[] seats = [TestFigures.CreateSeat("Stool", -1, .2f), TestFigures.CreateSeat("Chair", 3),
            TestFigures.CreateSeat("Swing", 5, 2)];
        BaseProp[] props =
            [TestFigures.CreateProp<Food>("Apple", x: -5), TestFigures.CreateProp<RotatingTouchable>("Ball", LeftHand | BothHands, x: 4)];
        foreach (var figure in figures)
        {
            figure.AddAttachPoints(seats);
            foreach (var prop in props) prop.AddAttachPoints(figure.GetAllInChildren<PropHoldPoint>());
        }
        var child = new TouchFuzzer(seed);
        Pointers.Simulator = child;
        for (int i = 0; i < 30; i++)
        {
            DisturbRandomly(GameRandom.Pick(figures), GameRandom.Pick(seats));
            play.Wait(GameRandom.Range(.1f, 1));
        }
        child.Stop();
        play.Wait(12);
        return figures.Select(Ailment).FirstOrDefault(static ailment => ailment is not null);
    }

    // What stories do.
    static void DisturbRandomly(MobbiTottle figure, AttachPoint seat)
    {
        switch (GameRandom.Range(0, 11))
        {
            case 0: figure.Celebrate(); break;
            case 1: figure.JumpToAttachPoint(seat, .5f, Utils.JumpCurve); break;
            case 2: figure.SeekAttachPoint(seat, .1f); break;
            case 3: figure.AttachToPoint(seat); break;
            case 4: (figure.HeldProps.FirstOrDefault() as BaseProp)?.Release(); break;
            case 5: figure.TrySetState(new IdleState()); break;
            case 6: figure.TrySetState(new ThrowingState(new IdleState())); break;
            case 7: (figure as SkittishTottle)?.Alarmed(seat, seat.Transform); break;
            case 8: figure.JumpTo(new SceneObject("Floor").Transform, .5f, Utils.JumpCurve); break;
            case 9: figure.TrySetState(new BounceOnButtState(figure.Transform.Position with { Y = 0 },
                BounceOnButtState.BounceCurve)); break;
        }
    }

    static string? Ailment(MobbiTottle figure)
    {
        var moves = figure.animator;
        var position = figure.Transform.Position;
        var home = figure.AttachPoint?.Transform.Position ?? position with { Y = 0 };
        float lift = moves.GetFloat(AnimationId.LeftArmLiftAmountId) + moves.GetFloat(AnimationId.RightArmLiftAmountId);
        string? ailment = !figure.IsIdle ? $"never ends {figure.StateName()}"
            : Vector3.Distance(position, home) > .01f ? "is neither on the floor nor on its seat"
            : moves.IsInAir ? "hangs on the ground"
            : moves.IsSitting != figure.IsAttached ? "sits on nothing, or stands on a seat"
            : (lift > 0 || moves.IsHoldingItem) != figure.IsHoldingProp ? "holds nothing, or lets its arms hang"
            : null;
        return ailment is null ? null : $"{figure.Name} {ailment}.";
    }
}
