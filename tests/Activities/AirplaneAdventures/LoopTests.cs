namespace Mobbi.AirplaneAdventures.Tests;

public sealed class LoopTests
{
    readonly Play play;
    readonly Airplane plane;
    readonly Vector2 low = new(.8f * Screen.Width, .3f * Screen.Height), high = new(.8f * Screen.Width, .8f * Screen.Height);

    public LoopTests()
    {
        AirplaneAdventuresSet.Register();
        play = Play.Open("AirplaneAdventures/Flying");
        var game = play.Find<FH_SceneController>(nameof(FH_SceneController));
        plane = game.airplane;
        game.starController.starCloudCollectableCollider.IsEnabled = false;
        play.Run(1).Tap("Colours 1").Run(2).Tap("Pilots 1").Run(1);
    }

    [Fact]
    public void The_plane_is_let_go_also_if_what_the_finger_took_hold_of_is_gone()
    {
        int finger = play.Press(low);
        play.Release(finger).Run(4);
        finger = play.Press(low);
        play.Move(finger, high).Run(.5f);
        Assert.True(plane.IsDragged);
        play.Find("Sky").Destroy();
        play.Run(.5f).Release(finger).Run(4);
        Assert.False(plane.IsDragged);
    }

    [Fact]
    public void Taps_earn_a_loop_and_the_finger_that_began_it_steers_afterwards()
    {
        int finger = play.Press(low);
        for (int presses = 0; presses < 60 && !plane.tricks.animator.IsIn("Loop"); presses++)
        {
            finger = play.Release(finger).Run(2).Press(low);
            play.Run(.3f);
        }
        Assert.True(plane.tricks.animator.IsIn("Loop"));

        float height = plane.Transform.Position.Y;
        play.Move(finger, high).Run(4);
        Assert.True(plane.IsDragged);
        Assert.True(plane.Transform.Position.Y > height + 3);
    }
}
