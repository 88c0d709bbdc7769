using State = Mobbi.FireRescue.HelicopterController.HelicopterStateID;

namespace Mobbi.FireRescue.Tests;

public sealed class HelicopterTests
{
    static HelicopterController Helicopter => HelicopterController.Instance!;

    static HelicopterHighSceneController Game => HelicopterHighSceneController.Instance!;

    // Screen position in the upper right, to which the tests steer the helicopter, in pixels.
    static Vector2 RightInSky => new Vector2(.85f, .7f) * Screen.Size;

    // Names of objects other than the helicopter that steer it when they are tapped in flight.
    public static TheoryData<string> OtherObjects => new("Rotor", "Tower");

    [Theory]
    // The expected value is the one-based number of the mission in view, 0 for the station, or null for empty land.
    [InlineData(1, 0, null)]
    [InlineData(2, 0, 1)]
    [InlineData(4, 0, 2)]
    [InlineData(0, 2, 4)]
    [InlineData(1, 1, 0)]
    [InlineData(3, 1, 1)]
    [InlineData(2, 2, 0)]
    [InlineData(10, 0, 0)]
    public void Missions_are_arranged_in_a_circle_with_empty_land_between_them(int wrapsToTheRight, int wrapsToTheLeft, int? expected)
    {
        var play = OpenScene();
        var missions = Scenes.FindAll<HelicopterMission>(includeInactive: true)
            .FindAll(static mission => mission.Transform.Parent == Game.missionGroup);

        for (int wrap = 0; wrap < wrapsToTheRight; wrap++) WrapLandscape(play, direction: 1);
        for (int wrap = 0; wrap < wrapsToTheLeft; wrap++) WrapLandscape(play, direction: -1);

        // The station is not in the list of missions, so its number is 0.
        int? shown = Game.ActiveMission is { Object.IsActive: true } mission ? missions.IndexOf(mission) + 1 : null;
        Assert.Equal(expected, shown);
    }

    [Fact]
    public void Steering_straight_up_makes_the_helicopter_fly_a_single_loop()
    {
        var play = OpenSceneInFlight();
        var finger = play.Touch("Helicopter");

        finger.MoveTo(new Vector2(Screen.Width / 2, Screen.Height - 5), seconds: .3f)
            .WaitUntil(() => Helicopter.HelicopterState == State.Aerobatic, timeout: 5);
        finger.Lift().WaitUntil(() => Helicopter.IsFlying, timeout: 5);

        Assert.False(Helicopter.IsDragging);
    }

    [Theory]
    [MemberData(nameof(OtherObjects))]
    public void A_tap_on_another_object_also_steers_the_helicopter_in_flight(string objectName)
    {
        var play = OpenSceneInFlight().Wait(1);

        play.Tap(objectName).Wait(.1f);

        Assert.NotEqual(State.Hovering, Helicopter.HelicopterState);
    }

    [Theory]
    [MemberData(nameof(OtherObjects))]
    public void A_drag_that_starts_on_another_object_also_steers_the_helicopter_in_flight(string objectName)
    {
        var play = OpenSceneInFlight().Wait(1);
        var finger = play.Touch(objectName);

        finger.MoveTo(RightInSky, seconds: .3f).Wait(1.5f);
        Assert.True(Helicopter.ParallaxSpeed > 1);

        finger.Lift();
        Assert.False(Helicopter.IsDragging);
    }

    [Fact]
    public void Steering_continues_after_another_finger_has_tapped_the_helicopter()
    {
        var play = OpenSceneInFlight().Wait(1);
        play.Touch(RightInSky);

        play.Wait(2).Tap("Helicopter").Wait(4);

        Assert.True(Helicopter.ParallaxSpeed > 5);
    }

    [Fact]
    public void The_finger_that_lifts_the_helicopter_off_its_pad_keeps_steering_it()
    {
        var play = OpenScene();
        CallPilot(play);
        var finger = play.Touch("Helicopter");

        finger.MoveTo(RightInSky).WaitUntil(() => Helicopter.IsFlying).Wait(1.5f);

        Assert.True(Helicopter.ParallaxSpeed > 1);
    }

    [Fact]
    public void A_strong_flick_of_the_rotor_makes_the_helicopter_take_off()
    {
        FlickRotor(seconds: .08f);
        Assert.True(Helicopter.IsFlying);
    }

    [Fact]
    public void A_gentle_flick_of_the_rotor_leaves_the_helicopter_on_its_pad()
    {
        FlickRotor(seconds: .3f);
        Assert.Equal(State.Grounded, Helicopter.HelicopterState);
    }

    static void FlickRotor(float seconds)
    {
        var play = OpenScene();
        CallPilot(play).Wait(1);
        play.Touch("Rotor").MoveTo(RightInSky, seconds).Lift().Wait(3);
    }

    [Fact]
    public void Long_presses_on_the_rotor_also_make_the_helicopter_take_off()
    {
        var play = OpenScene();
        CallPilot(play).Wait(1);

        for (int press = 0; press < 3; press++) play.Hold("Rotor", seconds: .6f).Wait(2.2f);

        play.WaitUntil(() => Helicopter.IsFlying, timeout: 5);
    }

    [Fact]
    public void A_long_press_on_the_sky_moves_the_helicopter_as_far_as_a_tap()
    {
        var play = OpenSceneInFlight().Wait(3);
        float startX = Game.centerParallaxingElement.Position.X;

        play.Touch(RightInSky).Wait(.5f).Lift().Wait(2.5f);

        Assert.True(startX - Game.centerParallaxingElement.Position.X > 10);
    }

    [Fact]
    public void Leaving_during_a_landing_puts_the_helicopter_on_its_pad()
    {
        var play = OpenSceneInFlight();
        Game.centerParallaxingElement.Position = new(2.5f, 0, 0);
        Helicopter.StartLandingCoroutine();

        play.Wait(.3f).Tap("Left arrow").Wait(4).Tap("Right arrow").Wait(5);

        Assert.Equal(State.Grounded, Helicopter.HelicopterState);
        Assert.Equal(Helicopter.helicopterLandingPad.Position.X, Helicopter.Transform.Position.X, .1f);
        Assert.All(Game.pilots, static pilot => Assert.True(pilot.IsTappable));
    }

    [Fact]
    public void Water_drops_that_never_land_are_switched_off()
    {
        const float DropletSeconds = 1.6f;
        var play = OpenSceneInFlight();
        var water = HelicopterHighWaterController.Instance!;

        for (int i = 0; i < 8; i++)
        {
            water.SpawnStoppingSplashes(new(0, 60, 0), default);
            play.Wait(DropletSeconds);
        }

        Assert.All(water.waterDroplets, static drop => Assert.False(drop.IsActive));
    }

    static PlaySession OpenScene()
    {
        FireRescueSet.Register();
        return PlaySession.Open(PlaySet.PrepareEntryScene("FireRescue/Helicopter")).Wait(2);
    }

    static PlaySession OpenSceneInFlight()
    {
        var play = OpenScene();
        CallPilot(play);
        return play.Drag("Helicopter", new Vector3(1, 2, 0)).WaitUntil(() => Helicopter.IsFlying);
    }

    static PlaySession CallPilot(PlaySession play) => play.Tap(Game.pilots[0].Name).WaitUntil(() => Helicopter.ActivePassenger);

    /// <summary>Scrolls the landscape past its first or last mission, so that it wraps around.</summary>
    /// <param name="direction">1 or -1.</param>
    static void WrapLandscape(PlaySession play, int direction)
    {
        foreach (float x in (float[])[0, -direction * 16, direction * 16])
        {
            Game.centerParallaxingElement.Position = new(x, 0, 0);
            play.Wait(Time.FrameSeconds);
        }
    }
}
