namespace Mobbi.AirplaneAdventures.Tests;

public sealed class SteeringTests
{
    readonly PlaySession play;
    readonly FH_SceneController game;
    readonly Airplane plane;
    readonly Vector2 lowPoint = new(.8f * Screen.Width, .3f * Screen.Height);
    readonly Vector2 highPoint = new(.8f * Screen.Width, .8f * Screen.Height);

    public SteeringTests()
    {
        AirplaneAdventuresSet.Register();
        play = PlaySession.Open("AirplaneAdventures/Flying");
        game = play.Find<FH_SceneController>(nameof(FH_SceneController));
        plane = game.airplane;
        game.starController.starCloudCollectableCollider.IsEnabled = false;
        play.Wait(1).Tap("Colours 1").Wait(2).Tap("Pilots 1").Wait(1);
    }

    [Fact]
    public void The_plane_is_released_even_if_the_pressed_object_has_been_destroyed()
    {
        var finger = play.Touch(lowPoint);
        finger.Lift().Wait(4);
        finger = play.Touch(lowPoint);
        finger.MoveTo(highPoint).Wait(.5f);
        Assert.True(plane.IsDragged);

        play.Find("Sky").Destroy();
        finger.Wait(.5f).Lift().Wait(4);

        Assert.False(plane.IsDragged);
    }

    [Fact]
    public void Repeated_taps_trigger_a_loop_and_the_same_touch_steers_the_plane_afterwards()
    {
        var finger = play.Touch(lowPoint);
        for (int presses = 0; presses < 60 && !plane.tricks.animator.IsInState("Loop"); presses++)
        {
            finger = finger.Lift().Wait(2).Touch(lowPoint);
            play.Wait(.3f);
        }
        Assert.True(plane.tricks.animator.IsInState("Loop"));

        float height = plane.Transform.Position.Y;
        finger.MoveTo(highPoint).Wait(4);
        Assert.True(plane.IsDragged);
        Assert.True(plane.Transform.Position.Y > height + 3);
    }

    [Fact]
    public void The_plane_flies_upright_again_after_a_tap()
    {
        TakeOff();
        play.Wait(2);
        Vector2[] taps = [new(.9f, .7f), new(.1f, .3f), new(.8f, .9f), new(.2f, .6f), new(.6f, .2f), new(.3f, .8f)];
        foreach (var tap in taps)
        {
            play.Tap(tap * Screen.Size).Wait(5);
            Assert.True(plane.selection.airplaneTexture.Transform.Up.Y > .9f);
        }
    }

    [Theory]
    [InlineData(.07f)]
    [InlineData(.9f)]
    public void Holding_low_after_the_last_star_lands_the_plane_where_no_animal_covers_the_pilot(float x)
    {
        CollectAllStars();
        play.Touch(new Vector2(x, .08f) * Screen.Size).MoveTo(new Vector2(x, .1f) * Screen.Size).WaitUntil(() => !plane.IsInAir);
        float pilot = PixelOf(game.Pilot!).X;
        Assert.All(Scenes.FindAll<Transform>(includeInactive: true).Where(static target => target.Name is "cow" or "sheep"),
            animal => Assert.True(MathF.Abs(PixelOf(animal).X - pilot) > .1f * Screen.Width));

        Vector3 PixelOf(Component component) => game.MainCam.ToScreen(component.Transform.Position);
    }

    [Fact]
    public void The_plane_is_never_upside_down_while_it_turns_close_to_the_ground()
    {
        const float LowHeight = 2.6f;
        CollectAllStars();
        for (int side = 0; side < 6; side++)
        {
            // The drag starts behind the plane and moves down to the field.
            float x = side % 2 == 0 ? .12f : .88f;
            var finger = play.Touch(new Vector2(x, .47f) * Screen.Size);
            for (int frame = 0; frame < 150; frame++)
            {
                float y = MathF.Max(.47f - frame * .005f, .18f);
                finger.MoveTo(new Vector2(x, y) * Screen.Size, Time.FrameSeconds);
                if (plane.Transform.Position.Y < LowHeight) Assert.True(plane.selection.airplaneTexture.Transform.Up.Y > 0);
            }
            finger.Lift();
        }
    }

    void TakeOff() => play.Touch(lowPoint).MoveTo(highPoint).Lift().WaitUntil(() => plane.IsInAir);

    void CollectAllStars()
    {
        TakeOff();
        var stars = game.starController;
        while (!stars.AllStarsCollected)
        {
            stars.StarCollected();
            play.WaitUntil(() => !stars.IsCelebrating || stars.AllStarsCollected);
        }
        play.WaitUntil(() => !stars.IsCelebrating, timeout: 60).Wait(3);
    }
}
