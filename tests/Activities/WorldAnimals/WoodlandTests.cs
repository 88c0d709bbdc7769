using static Mobbi.WorldAnimals.Tests.TestScenes;

namespace Mobbi.WorldAnimals.Tests;

public sealed class WoodlandTests
{
    [Fact]
    public void A_frightened_deer_at_the_edge_leaps_inward_even_while_its_scene_slides_away()
    {
        var play = Open("Woodland");
        var deer = Scenes.FindAll<Climber>(includeInactive: true)[0].adultDeer;
        deer.Transform.Position = deer.Transform.Position with { X = 4.8f };
        TransitionSystem.Instance!.TransitionRight();
        play.WaitUntil(() => deer.Object.Scene.SlideOffset < -.5f, timeout: 3);

        deer.FreakOut(deer.Transform);
        play.Wait(1);

        Assert.Equal(3.8f, deer.Transform.Position.X, .01f);
    }

    [Fact]
    public void A_tap_with_a_slipping_finger_does_not_pull_the_girl_off_the_top_in_the_close_up()
    {
        var play = Open("Woodland").Wait(8);
        var girl = Scenes.FindAll<Climber>()[0];
        for (int i = 0; i < SteppedHill.TopStep - 1; i++) play.Tap(girl.HeadTransform.Position).Wait(1.5f);
        Assert.True(girl.IsOnTop());
        play.Wait(2);

        var head = PixelOf(girl.HeadTransform.Position);
        play.Touch(head).MoveTo(head + new Vector2(14, 0), seconds: .1f).Lift().Wait(1.5f);

        Assert.Equal(SteppedHill.TopStep + 1, girl.CurrentStepIndex);
    }

    [Fact]
    public void A_squirrel_that_is_tapped_while_it_hops_round_to_the_player_runs_off()
    {
        var play = Open("Woodland");
        var squirrel = play.Find<Squirrel>("squirrel");
        float treeTopHeight = squirrel.Transform.Position.Y;
        squirrel.Transform.Rotation = Quaternion.Identity;
        squirrel.TurnToCamera();
        play.WaitUntil(() => squirrel.Transform.Position.Y > treeTopHeight + .4f);

        squirrel.OnTap(new());
        play.Wait(1);

        Assert.False(squirrel.IsTreeTopReached());
    }
}
