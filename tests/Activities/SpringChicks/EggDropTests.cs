using Mobbi.SpringChicks;

namespace Mobbi.SpringToLife.Tests;

public sealed class EggDropTests
{
    [Fact]
    public void An_egg_that_has_missed_begins_anew_once_the_view_has_risen()
    {
        SpringChicksSet.Register();
        var play = Play.Open(PlaySet.WayTo("SpringChicks/EggDrop")).Run(1);
        var game = SceneController_ROCK.Instance;
        var egg = game.Level.egg;
        play.RunUntil(() => !egg.IsHeld).Run(3);
        egg.Transform.Position = new(9, 4, 0);
        play.RunUntil(() => egg.IsHeld).Run(.5f);
        Assert.True(egg.IsHeld);
        play.RunUntil(() => !egg.IsHeld);
        Assert.False(egg.IsEggOutOfCameraBounds);
        Assert.Equal(game.Level.targetToCameraPointPairs[0].CameraPoint, Visit.Of(egg).Camera.Pose);
    }
}
