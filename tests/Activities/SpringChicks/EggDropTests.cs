using Mobbi.SpringChicks;

namespace Mobbi.SpringToLife.Tests;

public sealed class EggDropTests
{
    readonly Play play;
    readonly SceneController_ROCK game;

    public EggDropTests()
    {
        SpringChicksSet.Register();
        play = Play.Open(PlaySet.WayTo("SpringChicks/EggDrop")).Run(1);
        game = SceneController_ROCK.Instance;
    }

    [Fact]
    public void An_egg_that_has_missed_begins_anew_once_the_view_has_risen()
    {
        var egg = game.Level.egg;
        play.RunUntil(() => !egg.IsHeld).Run(3);
        egg.Transform.Position = new(9, 4, 0);
        play.RunUntil(() => egg.IsHeld).Run(.5f);
        Assert.True(egg.IsHeld);
        play.RunUntil(() => !egg.IsHeld);
        Assert.False(egg.IsEggOutOfCameraBounds);
        Assert.Equal(game.Level.targetToCameraPointPairs[0].CameraPoint, Visit.Of(egg).Camera.Pose);
    }

    [Fact]
    public void A_short_pull_at_the_end_of_a_bough_tips_the_tree()
    {
        var tree = game.Level.trees[0].Transform;
        var bough = tree.Position.Add(x: 1.6f, y: .8f);
        int finger = play.Press(ToScreen(bough));
        play.Move(finger, ToScreen(bough.Add(y: -1)));
        Assert.InRange(tree.Angles.Z, 330, 350);

        Vector2 ToScreen(Vector3 place) => Camera.Of(tree).ToScreen(place).AsVector2();
    }
}
