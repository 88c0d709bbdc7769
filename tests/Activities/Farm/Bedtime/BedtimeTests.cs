namespace Mobbi.Farm.Tests;

public sealed class BedtimeTests
{
    [Fact]
    public void Returning_to_the_bedtime_scene_before_sunrise_keeps_the_night()
    {
        var play = FarmPlay.Open("Barnyard");
        var sky = DayNightCycle.Instance!;
        Assert.True(sky.InTransitionDelay);

        play.Tap("Left arrow").Wait(8);

        Assert.True(TimeForBedSceneController.Instance!.IsCurrentScene);
        Assert.Equal((false, 1), (sky.InTransitionDelay, sky.Darkness));
    }

    [Fact]
    public void The_rising_sun_does_not_leap_if_the_player_moves_on()
    {
        var play = FarmPlay.Open("Bedtime").Wait(4);
        var sky = DayNightCycle.Instance!;
        play.Tap("Left arrow").Wait(2.4f);
        float x = sky.sun.LocalPosition.X;

        play.Tap("Left arrow");

        Assert.Equal(x, sky.sun.LocalPosition.X, tolerance: .2f);
        play.Wait(2);
        Assert.Equal(sky.shownPositionPerScene[sky.transitionSystem.currentTransitionIndex], sky.sun.LocalPosition);
    }

    [Fact]
    public void The_tractor_is_heard_again_when_the_player_returns()
    {
        var play = FarmPlay.Open("Bedtime");
        var bedtime = TimeForBedSceneController.Instance!;
        play.WaitUntil(() => bedtime.tractor.IsOnTrip).Tap("Right arrow").WaitUntil(() => !bedtime.IsCurrentScene).Wait(1);

        play.Tap("Left arrow").WaitUntil(() => bedtime.IsCurrentScene).Wait(.5f);

        Assert.True(bedtime.tractor.IsOnTrip);
        Assert.True(bedtime.sfxAudioAsset.GetAudioSource(TimeForBedSceneController.AudioSFX.Tractor_EngineLoop)!.IsPlaying);
    }

    [Fact]
    public void The_child_stands_between_the_loose_bricks_and_the_tractor_wherever_the_player_puts_her()
    {
        var play = FarmPlay.Open("Bedtime");
        var bedtime = TimeForBedSceneController.Instance!;
        var child = Scenes.FindAll<HumanBrick>()[0];
        play.Drag(child.Name, onto: "Plate").WaitUntil(() => bedtime.tractor.IsOnTrip);
        float wheels = GetBounds(bedtime.tractor.vehicle).Min.Z;
        play.WaitUntil(() => bedtime.buildController.ActiveBuild is { FullyExploded: true }).Wait(2);

        float bricks = bedtime.buildController.ActiveBuild!.buildComponenets.Max(static brick => GetBounds(brick).Max.Z);

        var body = GetBounds(child);
        Assert.True(bricks < body.Min.Z && body.Max.Z < wheels);

        static Bounds GetBounds(Component component) => component.Require<Renderer>().Bounds;
    }

    [Fact]
    public void An_animal_asks_for_its_bed_even_if_the_finger_slips()
    {
        var play = FarmPlay.Open("Bedtime");
        var bedtime = TimeForBedSceneController.Instance!;
        play.WaitUntil(() => bedtime.ActiveAnimal is { } animal && Camera.GetCameraOf(animal).IsInView(animal.Transform.Position, -1));
        Assert.Null(bedtime.buildController.ActiveBuild);

        TapWithSlippingFinger(play, bedtime.ActiveAnimal!);

        Assert.NotNull(bedtime.buildController.ActiveBuild);
    }

    [Fact]
    public void A_sheep_at_the_fence_jumps_even_if_the_finger_slips()
    {
        var play = FarmPlay.Open("Bedtime");
        var field = TimeForBedSceneController.Instance!.secondaryCharacterController;
        field.NewSheepReady();
        play.WaitUntil(() => field.ActiveSheep is { CurrentBehaviour: SecondarySheep.Behaviour.Waiting }, timeout: 90);

        TapWithSlippingFinger(play, field.ActiveSheep!);

        Assert.Equal(SecondarySheep.Behaviour.Jumping, field.ActiveSheep!.CurrentBehaviour);
    }

    static void TapWithSlippingFinger(PlaySession play, Component component)
    {
        var finger = play.Touch(play.TouchPointOf(component));
        finger.MoveTo(finger.Position + new Vector2(.02f * Screen.Height, 0), seconds: .1f).Lift();
    }

    [Fact]
    public void An_animal_that_is_tapped_again_and_again_still_goes_to_bed()
    {
        var play = FarmPlay.Open("Bedtime");
        var bedtime = TimeForBedSceneController.Instance!;
        play.WaitUntil(() => bedtime.buildController.ActiveBuild is { FullyExploded: true });
        var animal = bedtime.ActiveAnimal!;
        animal.WalkToBed();

        for (int taps = 0; taps < 40 && !animal.IsInBed; taps++)
        {
            play.Wait(.2f);
            animal.OnTap(new());
        }

        Assert.True(animal.IsInBed);
    }
}
