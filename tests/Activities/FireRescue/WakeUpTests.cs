using Mobbi.Tottle.States;
using static Mobbi.FireRescue.WakeUpFireTruck.FireTruckState;

namespace Mobbi.FireRescue.Tests;

public sealed class WakeUpTests
{
    const string Pug = "Pibbet";

    // Drop positions for figures in the garage.
    static readonly Vector3 closeToDoor = new(-4.6f, 0, WakeUpFig.ZPlane);
    static readonly Vector3 inWayOfEngine = new(-4.2f, 1, WakeUpFig.ZPlane);
    static readonly Vector3 middleOfGarage = new(2, 1, WakeUpFig.ZPlane);
    static readonly Vector3 footOfSlide = new(5.4f, 0, WakeUpFig.ZPlane);

    readonly PlaySession play = OpenScene();

    static WakeUpSceneController Firehouse => WakeUpSceneController.Firehouse;

    /// <param name="seconds">Delay between the alarm and the all-clear, in seconds. Determines whether the figures are in bed, in front of
    /// the slide, on the slide, below it, or running about.</param>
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

        play.WaitUntil(() => Firehouse.sceneTottles.All(static figure => figure.IsUpstairs && figure.AttachPoint == figure.home),
            timeout: 8);
        play.WaitUntil(() => Firehouse.dorvan.IsSleeping, timeout: 5);
        Assert.False(Firehouse.flarro.fireExtinguisher.IsHeld);
    }

    [Fact]
    public void A_figure_dropped_onto_the_slide_stands_at_its_top()
    {
        play.Drag(Pug, Firehouse.slide.path.GetPoint(.1f)).Wait(1);

        Assert.Equal(Firehouse.slideAttachPoint, Firehouse.pug.AttachPoint);
    }

    [Fact]
    public void A_figure_whose_place_is_taken_stays_in_the_garage()
    {
        Firehouse.flarro.GoDownSlide();
        play.Wait(.6f).Drag(Pug, Firehouse.flarro.home.Transform.Position.Add(y: .9f));
        Assert.Equal(Firehouse.flarro.home, Firehouse.pug.AttachPoint);
        play.Wait(6);

        Assert.Equal((false, 0f), (Firehouse.flarro.IsUpstairs, Firehouse.flarro.Transform.Position.Y));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void A_figure_flicked_away_on_its_way_upstairs_lands_in_front_of_the_fire_engine(int frames)
    {
        var pug = Firehouse.pug;
        pug.GoDownSlide();
        play.WaitUntil(() => pug is { IsOnSlide: false, CurrentState: JumpingState, Transform.Position: { Y: > 5, Z: > 3.5f } },
            timeout: 8);

        var finger = play.Touch(Pug);
        Pointers.Move(finger.PointerId, PixelOf(middleOfGarage));
        finger.Wait(frames * Time.FrameSeconds).Lift();
        play.WaitUntil(() => pug.IsIdle, timeout: 4);

        Assert.False(pug.IsUpstairs);
        Assert.Equal(0, pug.Transform.Position.Y);
        Assert.Equal(WakeUpFig.ZPlane, pug.Transform.Position.Z);
    }

    [Fact]
    public void Two_figures_can_use_the_slide_at_the_same_time()
    {
        Firehouse.flarro.GoDownSlide();
        play.Wait(.3f);
        Firehouse.pug.GoDownSlide();

        play.WaitUntil(() => !Firehouse.flarro.IsOnSlide && !Firehouse.pug.IsOnSlide, timeout: 5);
        play.WaitUntil(() => Firehouse.flarro.AttachPoint == Firehouse.flarro.home && Firehouse.pug.AttachPoint == Firehouse.pug.home,
            timeout: 5);
    }

    [Fact]
    public void The_fire_engine_does_not_leave_through_a_closed_door()
    {
        var truck = Firehouse.fireTruck;

        play.Tap("Alarm bell").Tap("Fire engine").Wait(2.5f);

        Assert.Equal(Idle, truck.CurrentState);
        Assert.True(truck.siren.IsOn);
    }

    [Fact]
    public void The_fire_engine_leaves_through_the_open_door_and_returns_after_the_all_clear()
    {
        var truck = Firehouse.fireTruck;
        play.Tap("Alarm bell").Wait(2.5f);

        play.Tap("Door").Wait(.7f).Tap("Fire engine").Wait(1.2f);
        Assert.Equal(GoingOnRescue, truck.CurrentState);
        Assert.True(truck.IsBellowDoor);

        // The garage door waits until no figure stands below it, lets the fire engine in, and closes.
        play.Tap("Alarm bell").WaitUntil(() => truck.CurrentState == Idle, timeout: 10).Wait(1);
        Assert.False(Firehouse.fireTruckDoor.IsOpen);
        Assert.False(Firehouse.fireTruckDoor.IsOpening);
        Assert.False(truck.siren.IsOn);
    }

    [Fact]
    public void The_fire_engine_waits_for_a_figure_in_its_way()
    {
        var truck = Firehouse.fireTruck;
        play.Tap("Alarm bell").Tap("Door").WaitUntil(() => Firehouse.IsFireTruckDoorOpened, timeout: 3);
        var finger = play.Touch(Pug).MoveTo(inWayOfEngine, seconds: .3f);
        play.Tap("Fire engine").Wait(3);
        Assert.True(truck.IsDriving);
        Assert.True(truck.Transform.Position.X > -4);

        finger.MoveTo(middleOfGarage, seconds: .3f).WaitUntil(() => truck.Transform.Position.X < -8, timeout: 4);
    }

    [Fact]
    public void After_the_all_clear_a_figure_in_front_of_the_fire_engine_runs_out_of_its_way()
    {
        play.Tap("Alarm bell").Tap("Door").WaitUntil(() => Firehouse.IsFireTruckDoorOpened, timeout: 3);
        var finger = play.Touch(Pug).MoveTo(inWayOfEngine, seconds: .3f);
        play.Tap("Fire engine").Wait(2).Tap("Alarm bell");
        finger.Lift();

        play.WaitUntil(() => Firehouse.fireTruck.CurrentState == ComingBackToStation, timeout: 8);
    }

    [Fact]
    public void A_pizza_that_is_dropped_disappears()
    {
        WaitForPizzaBaker();

        play.Drag("Stack", middleOfGarage.Add(y: 1), holdSeconds: .2f);
        Assert.Equal(1, CountPizzas());

        play.Wait(1);
        Assert.Equal(0, CountPizzas());
    }

    [Fact]
    public void All_pizzas_are_thrown_away_when_an_alarm_starts()
    {
        // Three pizzas are in the stack, one is below it, and the pug holds the fifth.
        const int AllPizzas = 5;
        WaitForPizzaBaker();
        play.Drag("Stack", Pug, holdSeconds: .1f).Wait(.3f);
        Assert.True(Firehouse.pug.IsHoldingTwoHandedProp);
        // The alarm interrupts the baker even while he is laughing.
        Firehouse.pizzaDude.Laugh();

        play.Tap("Alarm bell").Wait(.8f);
        Assert.Equal(AllPizzas, CountPizzas());

        play.Wait(5);
        Assert.Equal(0, CountPizzas());
        Assert.False(Firehouse.pizzaDude.Object.IsActive);
    }

    [Fact]
    public void Tapping_the_face_of_a_sleeping_figure_wakes_it()
    {
        play.WaitUntil(() => Firehouse.dorvan.dreams.IsFullyOpen, timeout: 8);
        var face = Firehouse.dorvan.HeadTransform.Position.Add(y: .25f);

        play.Tap(face).Wait(.1f);

        Assert.IsType<WakingUpState>(Firehouse.dorvan.CurrentState);
        Assert.False(Firehouse.dorvan.dreams.IsShown);
    }

    [Fact]
    public void The_figure_takes_the_fire_extinguisher_off_the_wall_by_hand()
    {
        var extinguisher = Firehouse.flarro.fireExtinguisher;
        var wall = extinguisher.Transform.Position;

        play.Tap("Alarm bell").WaitUntil(() => extinguisher.IsHeld, timeout: 5);

        Assert.InRange(Vector3.Distance(wall, extinguisher.Transform.Position), 0, 2);
    }

    [Fact]
    public void Each_tap_makes_the_fire_extinguisher_spray_for_two_seconds()
    {
        var extinguisher = GiveExtinguisherToFlarro();

        play.Tap(extinguisher.Name).Wait(1.5f).Tap(extinguisher.Name).Wait(1);
        Assert.True(extinguisher.particles.IsEmitting);

        play.Wait(1.5f);
        Assert.False(extinguisher.particles.IsEmitting);
    }

    [Fact]
    public void The_fire_extinguisher_falls_silent_when_the_player_leaves_during_an_alarm()
    {
        play.Tap("Alarm bell");
        AssertExtinguisherFallsSilentWhenPlayerLeaves();
    }

    [Fact]
    public void A_tapped_fire_extinguisher_falls_silent_when_the_player_leaves()
    {
        var extinguisher = GiveExtinguisherToFlarro();
        // It glides into his hand.
        play.Wait(.2f).Tap(extinguisher.Name);
        AssertExtinguisherFallsSilentWhenPlayerLeaves();
    }

    static WakeUpFireExtinguisher GiveExtinguisherToFlarro()
    {
        var extinguisher = Firehouse.flarro.fireExtinguisher;
        extinguisher.Detach();
        extinguisher.AttachToPoint(Firehouse.flarro.rightArm);
        return extinguisher;
    }

    void AssertExtinguisherFallsSilentWhenPlayerLeaves()
    {
        const string Hiss = "sfx_fr_fire_extinguisher_loop";
        play.WaitUntil(() => Firehouse.flarro.fireExtinguisher.particles.IsEmitting, timeout: 5).Wait(.2f);
        Assert.True(Sound.IsPlaying(Hiss));

        play.Tap("Right arrow").Wait(5);

        Assert.False(Sound.IsPlaying(Hiss));
    }

    [Fact]
    public void A_figure_dropped_on_the_slide_does_not_get_stuck_inside_it()
    {
        const float SlideFront = .6f;

        play.Drag(Pug, Firehouse.slide.path.GetPoint(.5f)).Wait(2);

        Assert.False(Firehouse.pug.IsUpstairs);
        Assert.InRange(Firehouse.pug.Transform.Position.Z, -1, SlideFront);
    }

    [Fact]
    public void A_pizza_stays_in_front_of_the_figure_that_eats_it()
    {
        const float MinDistance = .25f;
        WaitForPizzaBaker();
        play.Drag("Stack", Pug, holdSeconds: .1f).Wait(.5f);
        var pug = Firehouse.pug.Transform;
        var pizza = Firehouse.pug.HeldProps.OfType<FR_Pizza>().Single().Transform;

        play.Tap(Pug);

        for (int frame = 0; frame < 130; frame++)
        {
            play.Wait(Time.FrameSeconds);
            Assert.InRange(Vector3.Dot(pizza.Position - pug.Position, pug.Forward), MinDistance, 2);
        }
    }

    [Fact]
    public void A_figure_in_front_of_the_slide_makes_room_on_foot()
    {
        const float MaxStep = .2f;
        const float MinDistance = 1.4f;
        var flarro = Firehouse.flarro.Transform;
        play.Drag("Flarro", footOfSlide).Wait(1);
        var finger = play.Touch(Pug);

        for (int frame = 0; frame < 90; frame++)
        {
            var previous = flarro.Position;
            finger.MoveTo(footOfSlide.Add(x: -.8f, y: 1), Time.FrameSeconds);
            Assert.InRange(Vector3.Distance(previous, flarro.Position), 0, MaxStep);
        }
        Assert.True(Vector3.Distance(flarro.Position, Firehouse.pug.Transform.Position) > MinDistance);
    }

    [Fact]
    public void The_opening_door_knocks_over_a_figure_that_stands_too_close()
    {
        var pug = Firehouse.pug;
        play.Drag(Pug, closeToDoor).Wait(1);
        Assert.False(pug.IsUpstairs);

        play.Tap("Door").Wait(.4f);

        Assert.IsType<BounceOnButtState>(pug.CurrentState);
        play.WaitUntil(() => pug.AttachPoint == pug.home, timeout: 4);
    }

    [Fact]
    public void A_driver_who_has_just_been_startled_from_his_sleep_stays_awake_during_the_alarm()
    {
        var driver = Firehouse.fireTruck.firetruckDriver;
        driver.WakeUpAndSleep();
        play.Wait(.5f).Tap("Alarm bell").Wait(5);

        Assert.True(driver.IsIdle);
    }

    static PlaySession OpenScene()
    {
        FireRescueSet.Register();
        return PlaySession.Open(PlaySet.PrepareEntryScene("FireRescue/WakeUp")).Wait(1);
    }

    static int CountPizzas() => Scenes.FindAll<FR_Pizza>().Count;

    void WaitForPizzaBaker() => play.WaitUntil(() => Firehouse.pizzaDude.IsReadyToInteract, timeout: 12);

    static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();
}
