using Mobbi;
using Mobbi.Props;
using Mobbi.Tottle.States;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

public sealed class FigureStateMachineTests : FigureFixture
{
    [Fact]
    public void State_ends_before_the_next_one_begins()
    {
        Assert.Equal("Idle", leo.StateName());

        RecordingState cook = new("cook", events);
        RecordingState wash = new("wash", events);
        leo.TrySetState(cook);
        play.Wait(Time.FrameSeconds);
        cook.next = wash;
        // No other state can begin while the cooking state ends.
        cook.onExit = () => events.Add($"{leo.CurrentState == cook} {leo.TrySetState(new IdleState())}");
        play.Wait(2 * Time.FrameSeconds);
        Assert.Equal("enter cook, cook, cook, exit cook, True False, enter wash, wash", TakeEvents());
    }

    [Fact]
    public void State_continues_while_its_successor_cannot_begin()
    {
        var wait = new RecordingState("wait", events) { next = new LaughingState(null) };
        leo.TrySetState(wait);
        play.Wait(2 * Time.FrameSeconds);
        Assert.Equal("enter wait, wait, wait", TakeEvents());
    }

    static readonly (string Name, Action<FigureStateMachineTests> Begin, string[] ExpectedStates)[] situations =
    [
        ("standing", static _ => { }, ["jump", "walk", "turn", "laugh", "wave", "celebrate", "fall"]),
        ("sitting", static test => test.leo.AttachToPoint(TestFigures.CreateSeat("Seat", 0)), ["jump", "sitwave", "celebrate", "fall"]),
        ("with an apple", static test => test.leo.Hand(LeftHand).Attach(TestFigures.CreateProp<Food>("Apple")),
            ["walk", "turn", "celebrate", "fall"]),
        ("with a chest", static test => test.leo.Hand(BothHands).Attach(TestFigures.CreateProp<RotatingTouchable>("Chest", BothHands)),
            ["walk", "turn", "fall"]),
        ("in the air", static test => test.leo.Transform.Position += new Vector3(0, .02f, 0), ["laugh", "wave", "celebrate", "fall"]),
        ("busy", static test => test.leo.TrySetState(new RecordingState("busy", test.events)), ["jump", "walk", "turn", "fall"]),
        ("dragged", static test => test.play.Touch("Leo").MoveTo(FlatTestScene.PixelAt(2, 2), seconds: .1f), ["fall"]),
    ];

    public static IEnumerable<TheoryDataRow<int>> Situations =>
        situations.Select((situation, i) => new TheoryDataRow<int>(i) { TestDisplayName = situation.Name });

    [Theory]
    [MemberData(nameof(Situations))]
    public void Figure_can_enter_only_the_states_that_its_situation_allows(int index)
    {
        var (_, begin, expectedStates) = situations[index];
        begin(this);
        var camera = Camera.Main!.Transform;
        (string Name, ITottleState State)[] states =
        [
            ("jump", new JumpingState(camera, duration: 1, Utils.JumpCurve)), ("walk", new DefaultSeekState(camera)),
            ("turn", new TurnToObjectWhileHoldingState(camera)), ("laugh", new LaughingState(null)), ("wave", new WavingState(null)),
            ("sitwave", new SittingWavingState(null)), ("celebrate", new CelebratingState(null)), ("fall", new FallingState(default)),
        ];
        var possibleStates = states.Where(entry => leo.CanEnterState(entry.State)).Select(entry => entry.Name);

        Assert.Equal(expectedStates, possibleStates);
    }
}
