namespace Mobbi.SchoolDays.Tests;

public sealed class BusTests
{
    readonly PlaySession play;
    readonly BusSceneController road;

    public BusTests()
    {
        SchoolDaysSet.Register();
        play = PlaySession.Open(PlaySet.GetEntryScene("SchoolDays/Bus")).Wait(1);
        road = BusSceneController.Instance;
        play.WaitUntil(() => !Bus.IsAutoDriving);
    }

    static Bus Bus => Scenes.FindAll<Bus>().Single();

    static Vector2 Roof => Camera.GetCameraOf(Bus).ToScreen(Bus.Transform.Position.Add(y: 2)).AsVector2();

    [Fact]
    public void Holding_the_bus_by_its_roof_does_not_push_it_away_from_the_player()
    {
        float lane = Bus.Transform.Position.Z;
        int pointerId = play.Press(Roof);
        play.Move(pointerId, Roof - new Vector2(0, 20)).Wait(1);
        Assert.InRange(Bus.Transform.Position.Z, -100, lane + .1f);
    }

    [Fact]
    public void A_double_tap_while_the_bus_turns_in_does_not_carry_it_past_the_stop()
    {
        play.WaitUntil(() => Bus.IsAutoDriving, atMost: 60).Tap(Roof).Tap(Roof).WaitUntil(() => road.IsBusParked).Wait(2);
        var position = Scenes.FindAll<StopManager>().Single().ActiveStop!.parkPosition.Position;
        Assert.Equal(position.X, Bus.Transform.Position.X, .2f);
    }

    [Fact]
    public void A_child_dropped_at_a_window_with_an_unsuitable_seat_still_gets_in()
    {
        play.WaitUntil(() => road.IsBusParked && road.stops.ActiveStop?.kid is not null, atMost: 60).Wait(2);
        var kid = road.stops.ActiveStop!.kid!;
        var back = Bus.passengerSeats[^1].Transform;
        int pointerId = play.Press(OnScreen(kid.Transform.Position.Add(y: .5f)));
        play.Move(pointerId, OnScreen(back.Position.Add(x: -.4f, y: .8f))).Release(pointerId);
        Assert.False(kid.IsAttached);
        play.WaitUntil(() => kid.IsAttached, atMost: 6);

        static Vector2 OnScreen(Vector3 position) => Camera.GetCameraOf(Bus).ToScreen(position).AsVector2();
    }

    [Fact]
    public void The_school_stays_until_it_has_left_a_wide_screen()
    {
        Screen.Resize(1680, 720);
        road.stops.stops.ForEach(static stop => stop.ForceUnavailable());
        play.WaitUntil(() => road.stops.IsFinalStop);
        bool isSeen = true;
        play.WaitUntil(() =>
        {
            if (!road.stops.IsFinalStop) return true;
            isSeen = road.stops.destination.IsVisible;
            return false;
        }, atMost: 60);
        Assert.False(isSeen);
    }
}
