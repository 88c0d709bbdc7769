namespace Mobbi.SchoolDays.Tests;

public sealed class BusTests
{
    readonly PlaySession play;
    readonly BusSceneController game;

    public BusTests()
    {
        SchoolDaysSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("SchoolDays/Bus")).Wait(1);
        game = BusSceneController.Instance;
        play.WaitUntil(() => !Bus.IsAutoDriving);
    }

    static Bus Bus => Scenes.FindAll<Bus>().Single();

    static Vector2 Roof => PixelOf(Bus.Transform.Position.Add(y: 2));

    [Fact]
    public void Holding_the_bus_by_its_roof_does_not_push_it_away_from_the_player()
    {
        float lane = Bus.Transform.Position.Z;
        play.Touch(Roof).MoveTo(Roof - new Vector2(0, 20)).Wait(1);
        Assert.InRange(Bus.Transform.Position.Z, -100, lane + .1f);
    }

    [Fact]
    public void The_bus_also_honks_if_the_finger_slips_during_the_tap()
    {
        play.Touch(Roof).MoveTo(Roof + new Vector2(14, 0)).Lift();
        Assert.True(Sound.IsPlaying("sfx_sd_schoolbus_beep"));
    }

    [Fact]
    public void A_double_tap_while_the_bus_turns_in_does_not_carry_it_past_the_stop()
    {
        play.WaitUntil(static () => Bus.IsAutoDriving, timeout: 60);

        play.Tap(Roof).Tap(Roof);
        play.WaitUntil(() => game.IsBusParked).Wait(2);

        var parkPosition = game.stops.ActiveStop!.parkPosition.Position;
        Assert.Equal(parkPosition.X, Bus.Transform.Position.X, .2f);
    }

    [Fact]
    public void A_child_dropped_at_a_window_with_an_unsuitable_seat_still_gets_in()
    {
        play.WaitUntil(() => game.IsBusParked && game.stops.ActiveStop?.kid is not null, timeout: 60).Wait(2);
        var kid = game.stops.ActiveStop!.kid!;
        var backSeat = Bus.passengerSeats[^1].Transform;

        play.Touch(PixelOf(kid.Transform.Position.Add(y: .5f))).MoveTo(PixelOf(backSeat.Position.Add(x: -.4f, y: .8f))).Lift();

        Assert.False(kid.IsAttached);
        play.WaitUntil(() => kid.IsAttached, timeout: 6);
    }

    [Fact]
    public void Quick_taps_on_a_child_put_it_on_the_bus_and_send_the_bus_off()
    {
        play.WaitUntil(() => game.IsBusParked && game.stops.ActiveStop?.kid is not null, timeout: 60);
        var kid = game.stops.ActiveStop!.kid!;

        double endTime = Time.Now + 5;
        while (Time.Now < endTime && game.IsBusParked) play.Tap(kid.Transform.Position.Add(y: .6f)).Wait(.1f);

        Assert.False(game.IsBusParked);
    }

    [Fact]
    public void A_child_on_the_pavement_stays_until_it_has_left_a_wide_screen()
    {
        Screen.Resize(width: 1680, height: 720);
        game.walkingKidTimer = .1f;
        play.WaitUntil(() => game.walkingKids.Exists(static kid => kid.Object.IsActive));
        var kid = game.walkingKids.Find(static kid => kid.Object.IsActive)!;

        play.WaitUntil(() => !kid.Object.IsActive);

        Assert.False(Camera.GetCameraOf(game).IsInView(kid.Transform.Position));
    }

    [Fact]
    public void The_school_stays_until_it_has_left_a_wide_screen()
    {
        Screen.Resize(width: 1680, height: 720);
        game.stops.stops.ForEach(static stop => stop.ForceUnavailable());
        play.WaitUntil(() => game.stops.IsFinalStop);

        bool wasVisible = true;
        play.WaitUntil(() =>
        {
            bool isGone = !game.stops.IsFinalStop;
            if (!isGone) wasVisible = game.stops.destination.IsVisible;
            return isGone;
        }, timeout: 60);

        Assert.False(wasVisible);
    }

    static Vector2 PixelOf(Vector3 position) => Camera.GetCameraOf(Bus).ToScreen(position).AsVector2();
}
