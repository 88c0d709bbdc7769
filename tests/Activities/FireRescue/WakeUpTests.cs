using Mobbi.Tottle.States;
using static Mobbi.FireRescue.WakeUpFireTruck.FireTruckState;

namespace Mobbi.FireRescue.Tests;

public sealed class WakeUpTests
{
    readonly PlaySession play = Open();

    static WakeUpSceneController Station => WakeUpSceneController.Firehouse;

    static PlaySession Open()
    {
        FireRescueSet.Register();
        return PlaySession.Open(PlaySet.GetEntryScene("FireRescue/WakeUp")).Wait(1);
    }

    /// <summary>
    /// Time after the alarm at which the all-clear is given, in seconds. The figures are then in bed, in front of the slide, on the slide,
    /// below it, or running about.
    /// </summary>
    [Theory]
    [InlineData(2.1f)]
    [InlineData(2.6f)]
    [InlineData(3.2f)]
    [InlineData(3.7f)]
    [InlineData(4.3f)]
    [InlineData(4.9f)]
    [InlineData(9)]
    public void The_all_clear_brings_all_figures_home_from_wherever_they_are(float seconds)
    {
        play.Tap("Alarm bell").Wait(seconds).Tap("Alarm bell");

        play.WaitUntil(() => Station.sceneTottles.All(static figure => figure.IsUpstairs && figure.AttachPoint == figure.home), atMost: 8);
        play.WaitUntil(() => Station.dorvan.IsSleeping, atMost: 5);
        Assert.False(Station.flarro.fireExtinguisher.IsHeld);
    }

    [Fact]
    public void A_figure_whose_place_is_taken_stays_in_the_garage()
    {
        Station.flarro.GoDownSlide();
        play.Wait(.6f).Drag("Pibbet", Station.flarro.home.Transform.Position.Add(y: .9f));
        Assert.Equal(Station.flarro.home, Station.pug.AttachPoint);
        play.Wait(6);

        Assert.Equal((false, 0f), (Station.flarro.IsUpstairs, Station.flarro.Transform.Position.Y));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_figure_flicked_away_on_its_way_upstairs_lands_in_front_of_the_fire_engine(int frames)
    {
        var pug = Station.pug;
        pug.GoDownSlide();
        play.WaitUntil(() => pug is { IsOnSlide: false, CurrentState: JumpingState, Transform.Position: { Y: > 5, Z: > 3.5f } }, atMost: 8);

        int pointerId = play.Press("Pibbet");
        var previous = Camera.Main!.ToScreen(new(-1, 1, WakeUpFig.ZPlane));
        Pointers.Move(pointerId, new(previous.X, previous.Y));
        play.Wait(frames * Time.FrameSeconds).Release(pointerId);
        play.WaitUntil(() => pug.IsIdle, atMost: 4);

        Assert.Equal((false, new Vector2(0, WakeUpFig.ZPlane)), (pug.IsUpstairs, new(pug.Transform.Position.Y, pug.Transform.Position.Z)));
    }

    [Fact]
    public void Two_figures_can_use_the_slide_at_the_same_time()
    {
        Station.flarro.GoDownSlide();
        play.Wait(.3f);
        Station.pug.GoDownSlide();

        play.WaitUntil(() => !Station.flarro.IsOnSlide && !Station.pug.IsOnSlide, atMost: 5);
        play.WaitUntil(() => Station.flarro.AttachPoint == Station.flarro.home && Station.pug.AttachPoint == Station.pug.home, atMost: 5);
    }

    [Fact]
    public void The_fire_engine_leaves_only_through_an_open_door_and_returns_after_the_all_clear()
    {
        var truck = Station.fireTruck;
        play.Tap("Alarm bell").Tap("Fire engine").Wait(2.5f);
        Assert.Equal((Idle, true), (truck.CurrentState, truck.siren.IsOn));

        play.Tap("Door").Wait(.7f).Tap("Fire engine").Wait(1.2f);
        Assert.Equal((GoingOnRescue, true), (truck.CurrentState, truck.IsBellowDoor));

        // The door waits until no figure stands below it, lets the fire engine in, and closes.
        play.Tap("Alarm bell").WaitUntil(() => truck.CurrentState == Idle, atMost: 10).Wait(1);
        Assert.Equal((false, false, false), (Station.fireTruckDoor.IsOpen, Station.fireTruckDoor.IsOpening, truck.siren.IsOn));
    }

    [Fact]
    public void The_fire_engine_waits_for_a_figure_in_its_way()
    {
        var truck = Station.fireTruck;
        play.Tap("Alarm bell").Tap("Door").WaitUntil(() => Station.IsFireTruckDoorOpened, atMost: 3);
        int pointerId = play.Press("Pibbet");
        play.Move(pointerId, PixelOf(new(-4.2f, 1, 2)), seconds: .3f).Tap("Fire engine").Wait(3);
        Assert.True(truck.IsDriving);
        Assert.True(truck.Transform.Position.X > -4);

        play.Move(pointerId, PixelOf(new(2, 1, 2)), seconds: .3f).WaitUntil(() => truck.Transform.Position.X < -8, atMost: 4);
    }

    [Fact]
    public void After_the_all_clear_a_figure_in_front_of_the_fire_engine_runs_out_of_its_way()
    {
        play.Tap("Alarm bell").Tap("Door").WaitUntil(() => Station.IsFireTruckDoorOpened, atMost: 3);
        int pointerId = play.Press("Pibbet");
        play.Move(pointerId, PixelOf(new(-4.2f, 1, 2)), seconds: .3f).Tap("Fire engine").Wait(2).Tap("Alarm bell").Release(pointerId);

        play.WaitUntil(() => Station.fireTruck.CurrentState == ComingBackToStation, atMost: 8);
    }

    [Fact]
    public void All_pizzas_disappear_again()
    {
        static int Pizzas() => Scenes.FindAll<FR_Pizza>().Count;
        play.WaitUntil(() => Station.pizzaDude.IsReadyToInteract, atMost: 12).Drag("Stack", new Vector3(-2, 2, 2), holdFor: .2f);
        Assert.Equal(1, Pizzas());
        play.Wait(1);
        Assert.Equal(0, Pizzas());

        // Three pizzas are in the stack, one is below it, and the pug holds the fifth.
        play.Drag("Stack", "Pibbet", holdFor: .1f).Wait(.3f);
        Assert.True(Station.pug.IsHoldingTwoHandedProp);
        // The alarm interrupts the baker even while he is laughing.
        Station.pizzaDude.Laugh();
        play.Tap("Alarm bell").Wait(.8f);
        Assert.Equal(5, Pizzas());
        play.Wait(5);
        Assert.Equal((0, false), (Pizzas(), Station.pizzaDude.Object.IsActive));
    }

    [Fact]
    public void Tapping_the_face_of_a_sleeping_figure_wakes_it()
    {
        play.WaitUntil(() => Station.dorvan.dreams.IsGrown, atMost: 8);
        var face = Camera.Main!.ToScreen(Station.dorvan.HeadTransform.Position.Add(y: .25f));

        play.Tap(new Vector2(face.X, face.Y)).Wait(.1f);

        Assert.Equal((typeof(WakingUpState), false), (Station.dorvan.CurrentState!.GetType(), Station.dorvan.dreams.IsShown));
    }

    [Fact]
    public void The_figure_takes_the_fire_extinguisher_off_the_wall_by_hand()
    {
        var extinguisher = Station.flarro.fireExtinguisher;
        var wall = extinguisher.Transform.Position;

        play.Tap("Alarm bell").WaitUntil(() => extinguisher.IsHeld, atMost: 5);

        Assert.InRange(Vector3.Distance(wall, extinguisher.Transform.Position), 0, 2);
    }

    [Fact]
    public void A_figure_in_front_of_the_slide_makes_room_on_foot()
    {
        var flarro = Station.flarro.Transform;
        play.Drag("Flarro", new Vector3(5.4f, 0, 2)).Wait(1);
        int pointerId = play.Press("Pibbet");

        for (int frame = 0; frame < 90; frame++)
        {
            var previous = flarro.Position;
            play.Move(pointerId, Camera.Main!.ToScreen(new(4.6f, 1, 2)).AsVector2(), Time.FrameSeconds);
            Assert.InRange(Vector3.Distance(previous, flarro.Position), 0, .2f);
        }
        Assert.True(Vector3.Distance(flarro.Position, Station.pug.Transform.Position) > 1.4f);
    }

    [Fact]
    public void The_opening_door_knocks_over_a_figure_that_stands_too_close()
    {
        var pug = Station.pug;
        play.Drag("Pibbet", new Vector3(-4.6f, 0, 2)).Wait(1);
        Assert.False(pug.IsUpstairs);

        play.Tap("Door").Wait(.4f);

        Assert.IsType<BounceOnButtState>(pug.CurrentState);
        play.WaitUntil(() => pug.AttachPoint == pug.home, atMost: 4);
    }

    static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();

    [Fact]
    public void A_driver_who_has_just_been_startled_from_his_sleep_stays_awake_during_the_alarm()
    {
        var driver = Station.fireTruck.firetruckDriver;
        driver.WakeUpAndSleep();
        play.Wait(.5f).Tap("Alarm bell").Wait(5);

        Assert.True(driver.IsIdle);
    }
}
