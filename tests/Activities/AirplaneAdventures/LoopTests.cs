namespace Mobbi.AirplaneAdventures.Tests;

public sealed class LoopTests
{
    readonly Play play;
    readonly FH_SceneController game;
    readonly Airplane plane;
    readonly Vector2 low = new(.8f * Screen.Width, .3f * Screen.Height), high = new(.8f * Screen.Width, .8f * Screen.Height);

    public LoopTests()
    {
        AirplaneAdventuresSet.Register();
        play = Play.Open("AirplaneAdventures/Flying");
        game = play.Find<FH_SceneController>(nameof(FH_SceneController));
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

    [Fact]
    public void Left_alone_it_flies_upright()
    {
        int finger = play.Press(low);
        play.Move(finger, high).Release(finger).RunUntil(() => plane.IsInAir).Run(2);
        foreach (var (x, y) in ((float, float)[])[(.9f, .7f), (.1f, .3f), (.8f, .9f), (.2f, .6f), (.6f, .2f), (.3f, .8f)])
        {
            play.Tap(new Vector2(x, y) * Screen.Size).Run(5);
            Assert.True(plane.choice.airplaneTexture.Transform.Up.Y > .9f);
        }
    }

    [Fact]
    public void After_the_last_star_a_finger_that_stays_low_on_the_left_lands_it()
    {
        int finger = play.Press(low);
        play.Move(finger, high).Release(finger).RunUntil(() => plane.IsInAir);
        var stars = game.starController;
        while (!stars.AllStarsCollected)
        {
            stars.StarCollected();
            play.RunUntil(() => !stars.IsCelebrating || stars.AllStarsCollected);
        }
        play.RunUntil(() => !stars.IsCelebrating, 60).Run(3);

        finger = play.Press(low / 4);
        play.Move(finger, low / 3).RunUntil(() => !plane.IsInAir);
    }
}
