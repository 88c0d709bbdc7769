using Mobbi;
using Mobbi.Props;
using Mobbi.Tottle.States;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

/// <summary>Tests for the states that a figure can enter while it stands, sits or holds an object.</summary>
public sealed class StateEntryTests : FigureFixture
{
    [Fact]
    public void Standing_figure_can_enter_all_states_but_those_of_sitting_figures() =>
        AssertCanEnterOnly("jump", "walk", "turn", "laugh", "wave", "celebrate", "fall");

    [Fact]
    public void Sitting_figure_can_neither_walk_nor_turn()
    {
        leo.AttachToPoint(TestFigures.CreateSeat("Seat", 0));
        AssertCanEnterOnly("jump", "wave while sitting", "celebrate", "fall");
    }

    [Fact]
    public void Figure_with_an_apple_can_neither_jump_nor_wave()
    {
        leo.Hand(LeftHand).Attach(TestFigures.CreateProp<Food>("Apple"));
        AssertCanEnterOnly("walk", "turn", "celebrate", "fall");
    }

    [Fact]
    public void Figure_with_both_hands_full_cannot_celebrate()
    {
        leo.Hand(BothHands).Attach(TestFigures.CreateProp<RotatingTouchable>("Chest", BothHands));
        AssertCanEnterOnly("walk", "turn", "fall");
    }

    [Fact]
    public void Figure_in_the_air_can_neither_jump_nor_walk()
    {
        leo.Transform.Position += new Vector3(0, .02f, 0);
        AssertCanEnterOnly("laugh", "wave", "celebrate", "fall");
    }

    [Fact]
    public void Busy_figure_makes_no_gestures()
    {
        leo.TrySetState(new RecordingState("busy", events));
        AssertCanEnterOnly("jump", "walk", "turn", "fall");
    }

    [Fact]
    public void Dragged_figure_can_only_fall()
    {
        play.Touch("Leo").MoveTo(FlatTestScene.PixelAt(2, 2), seconds: .1f);
        AssertCanEnterOnly("fall");
    }

    void AssertCanEnterOnly(params string[] expectedStates)
    {
        var camera = Camera.Main!.Transform;
        (string Name, ITottleState State)[] states =
        [
            ("jump", new JumpingState(camera, duration: 1, Utils.JumpCurve)),
            ("walk", new DefaultSeekState(camera)),
            ("turn", new TurnToObjectWhileHoldingState(camera)),
            ("laugh", new LaughingState(null)),
            ("wave", new WavingState(null)),
            ("wave while sitting", new SittingWavingState(null)),
            ("celebrate", new CelebratingState(null)),
            ("fall", new FallingState(default)),
        ];
        var possibleStates = states.Where(entry => leo.CanEnterState(entry.State)).Select(entry => entry.Name);
        Assert.Equal(expectedStates, possibleStates);
    }
}
