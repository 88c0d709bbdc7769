namespace Mobbi.AirplaneAdventures.Tests;

public sealed class SteeringTests : FlightFixture
{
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
}
