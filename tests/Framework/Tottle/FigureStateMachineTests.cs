using Mobbi;
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Tottle.States;
using static Mobbi.Props.HoldPosition;

namespace Toybox.Framework.Tests;

public sealed class FigureStateMachineTests
{
    readonly PlaySession play = PlaySession.Open<FlatTestScene>();
    readonly List<string> events = [];
    readonly MobbiTottle leo = TestFigures.Create<MobbiTottle>();

    public FigureStateMachineTests() => play.Wait(Time.FrameSeconds);

    string TakeEvents() => events.JoinAndClear();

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

    [Fact]
    public void Calls_are_queued_until_the_figure_is_idle()
    {
        leo.WhenIdle(() => events.Add("at once"));
        Assert.Equal("at once", TakeEvents());

        leo.Laugh();
        void LogOnce() => events.Add("once");
        leo.WhenIdle(LogOnce);
        leo.WhenIdle(() =>
        {
            events.Add(leo.Seek(Camera.Main!.Transform) ? "seek accepted" : "seek refused");
            leo.WhenIdle(() => events.Add("nested action"));
        });
        leo.WhenIdle(LogOnce);
        leo.WhenIdle(() => events.Add(leo.TurnTo(Camera.Main!.Transform) ? "turn accepted" : "turn refused"));
        play.Wait(.9f);
        Assert.Equal("", TakeEvents());

        play.WaitUntil(() => events.Count > 0);
        Assert.Equal("once, seek accepted, turn refused, nested action", TakeEvents());
    }

    [Fact]
    public void Queued_calls_can_be_cleared()
    {
        leo.Laugh();
        leo.WhenIdle(() => events.Add("never"));
        leo.ClearWhenIdleActions();
        leo.TrySetState(new IdleState());
        play.Wait(1);
        Assert.Equal("", TakeEvents());
    }

    [Fact]
    public void Action_that_follows_a_walk_runs_in_the_next_frame()
    {
        leo.Seek(TestFigures.CreateSeat("Seat", x: 1, y: 0).Transform, stoppingDistance: 0,
            doOnComplete: () => leo.WhenIdle(() => events.Add(leo.StateName())));
        play.WaitUntil(() => leo.IsIdle);
        Assert.Equal("", TakeEvents());
        play.Wait(Time.FrameSeconds);
        Assert.Equal("Idle", TakeEvents());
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

    [Fact]
    public void Tap_triggers_a_random_reaction_unless_it_was_handled()
    {
        for (int i = 0; i < 1000; i++)
        {
            leo.TrySetState(new IdleState());
            Tap();
            events.Add(leo.StateName());
        }
        Assert.InRange(events.Count(state => state == "Farting"), 60, 140);
        Assert.InRange(events.Count(state => state == "Laughing"), 340, 460);
        Assert.InRange(events.Count(state => state == "Waving"), 430, 570);

        leo.TrySetState(new IdleState());
        leo.OnTap += _ => leo.IsTapHandled = true;
        Tap();
        Assert.Equal("Idle", leo.StateName());
        Assert.False(leo.IsTapHandled);

        void Tap()
        {
            var input = leo.Get<MobbiTouchInput>()!;
            var pointer = new PointerEvent();
            input.OnPointerDown(pointer);
            input.OnPointerUp(pointer);
        }
    }

    [Fact]
    public void Tapped_figure_waves_from_its_seat_and_does_nothing_with_a_prop_in_its_hand()
    {
        leo.AttachToPoint(TestFigures.CreateSeat("Seat", 0));
        play.Tap("Leo");
        Assert.Equal("SittingWaving", leo.StateName());

        play.WaitUntil(() => leo.IsIdle);
        leo.Hand(LeftHand).Attach(TestFigures.CreateProp<RotatingTouchable>("Wheel", y: 3));
        play.Tap("Leo");
        Assert.Equal("Idle", leo.StateName());
    }

    [Fact]
    public void Seat_is_reserved_while_a_figure_is_on_its_way()
    {
        // The seat is above the floor.
        var seat = TestFigures.CreateSeat("Seat", x: 2);
        Assert.True(leo.SeekAttachPoint(seat, stoppingDistance: 0, doOnComplete: () => events.Add("there"),
            doAlways: () => events.Add("done")));
        Assert.True(seat.IsReservedFor(leo));

        play.Wait(.5f);
        Assert.Equal(1, leo.Transform.Position.X, .05f);

        play.WaitUntil(() => leo.IsIdle, timeout: 1);
        Assert.Equal("there, done", TakeEvents());
        Assert.True(leo.IsAttached);
        Assert.True(leo.IsSitting);
        Assert.False(seat.IsReservedFor(leo));
        Assert.False(leo.Seek(seat.Transform));
        Assert.False(leo.TurnTo(seat.Transform));
    }

    [Fact]
    public void Figure_does_not_walk_to_a_seat_that_is_reserved_for_another_object()
    {
        var seat = TestFigures.CreateSeat("Seat", x: 2);
        seat.ReserveFor(TestFigures.CreateProp<Food>("Apple"));

        Assert.False(leo.SeekAttachPoint(seat));
    }

    [Fact]
    public void Interrupted_walk_frees_its_seat()
    {
        var seat = TestFigures.CreateSeat("Seat", x: -2);
        Assert.True(leo.SeekAttachPoint(seat, stoppingDistance: 0, doOnComplete: () => events.Add("there"),
            doAlways: () => events.Add("done")));

        play.Wait(.2f);

        leo.TrySetState(new IdleState());

        Assert.Equal("done", TakeEvents());
        Assert.True(seat.IsAvailable);
    }

    [Fact]
    public void Figure_jumps_from_one_seat_to_another()
    {
        var seat = TestFigures.CreateSeat("Seat", x: 2);
        var bench = TestFigures.CreateSeat("Bench", x: 3);
        leo.AttachToPoint(seat);

        Assert.True(leo.JumpToAttachPoint(bench, duration: .2f, Utils.JumpCurve));

        play.WaitUntil(() => leo.IsIdle);
        Assert.Equal(bench, leo.AttachPoint);
        Assert.True(seat.IsAvailable);
        Assert.Null(bench.Transform.Parent);

        leo.Detach();
        Assert.Null(leo.Transform.Parent);
    }

    [Fact]
    public void Jump_without_a_duration_throws_and_does_not_reserve_the_seat()
    {
        var seat = TestFigures.CreateSeat("Seat", x: -2);

        Assert.Throws<ArgumentOutOfRangeException>(() => leo.JumpToAttachPoint(seat, duration: 0, Utils.JumpCurve));
        Assert.True(seat.IsAvailable);
    }

    [Fact]
    public void Figure_knows_which_props_it_holds()
    {
        var apple = TestFigures.CreateProp<Food>("Apple", LeftHand);
        Assert.Null(leo.GetHoldPointFor(apple, onlyIfAvailable: false));

        apple.AddAttachPoints([leo.Hand(LeftHand), leo.Hand(RightHand)]);
        Assert.NotNull(leo.GetHoldPointFor(apple, onlyIfAvailable: true));

        leo.Hand(LeftHand).Attach(apple);
        Assert.Equal(leo.Hand(RightHand), leo.GetHoldPointFor(apple, onlyIfAvailable: true));
        Assert.Equal(1, leo.NumPropsHeld);
        Assert.True(leo.IsHoldingLeftHandProp);
        Assert.False(leo.IsHoldingRightHandProp);
        Assert.Equal([apple], leo.HeldProps);

        apple.Detach();
        Assert.False(leo.IsHoldingProp);

        // A prop that is destroyed in the hands leaves them empty.
        for (int i = 0; i < 2; i++)
        {
            var guitar = TestFigures.CreateProp<Guitar>("Guitar", BothHands);
            leo.Hand(BothHands).Attach(guitar);
            Assert.Equal("PlayingGuitar", leo.StateName());
            guitar.Object.Destroy();
            play.Wait(Time.FrameSeconds);
            Assert.Equal("Idle", leo.StateName());
            Assert.False(leo.IsHoldingProp);
        }
    }
}
