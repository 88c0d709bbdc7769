using Mobbi.SpringChicks;

namespace Mobbi.SpringToLife.Tests;

public sealed class EggDropTests
{
    readonly PlaySession play;
    readonly SceneController_ROCK game;

    public EggDropTests()
    {
        SpringChicksSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("SpringChicks/EggDrop")).Wait(1);
        game = SceneController_ROCK.Instance;
    }

    [Fact]
    public void An_egg_that_missed_the_nest_starts_again_after_the_camera_has_moved_up()
    {
        var egg = game.Level.egg;
        play.WaitUntil(() => !egg.IsHeld).Wait(3);

        egg.Transform.Position = new(9, 4, 0);
        play.WaitUntil(() => egg.IsHeld).Wait(.5f);
        Assert.True(egg.IsHeld);

        play.WaitUntil(() => !egg.IsHeld);
        Assert.False(egg.IsEggOutOfCameraBounds);
        Assert.Equal(game.Level.targetToCameraPointPairs[0].CameraPoint, SubSceneSession.FindFor(egg).Camera.Pose);
    }

    [Fact]
    public void An_egg_on_the_ground_of_a_narrow_screen_starts_again()
    {
        Screen.Resize(width: 960, height: 720);
        SkipToLastLevel();
        var egg = game.Level.egg;
        play.WaitUntil(() => !egg.IsHeld);
        game.MoveCamera(game.Level.targetToCameraPointPairs[^1].CameraPoint);
        play.Wait(1);

        egg.Transform.Position = new(4, 2, 0);

        play.WaitUntil(() => egg.IsHeld, timeout: 10);
    }

    [Fact]
    public void No_tree_wobbles_as_a_hint_from_the_landing_in_the_nest_until_the_next_egg_falls()
    {
        var egg = game.Level.egg;
        play.WaitUntil(() => !egg.IsHeld).Wait(4);
        game.MoveCamera(game.Level.targetToCameraPointPairs[^1].CameraPoint);
        play.Wait(1);
        egg.Transform.Position = egg.nestCollider.Transform.Position.Add(y: 1);
        play.WaitUntil(() => egg.HasLanded);

        play.WaitUntil(() =>
        {
            Assert.False(Sound.IsPlaying(Audio_SpringToLife.SFX.rem_mobbi_prompt_01));
            return game.Level.egg != egg && !game.Level.egg.IsHeld;
        });
    }

    [Fact]
    public void A_short_drag_at_the_end_of_a_branch_tips_the_tree()
    {
        var tree = game.Level.trees[0].Transform;
        var branch = tree.Position.Add(x: 1.6f, y: .8f);

        play.Touch(PixelOf(branch)).MoveTo(PixelOf(branch.Add(y: -1)));

        Assert.InRange(tree.EulerAngles.Z, 330, 350);

        Vector2 PixelOf(Vector3 position) => Camera.GetCameraOf(tree).ToScreen(position).AsVector2();
    }

    // Skips to the last level, the only one without long branches that guide the egg to the nest.
    void SkipToLastLevel()
    {
        while (game.Level != game.levels[^1])
        {
            var level = game.Level;
            game.HandleEggLandedInNest();
            play.WaitUntil(() => game.Level != level);
        }
    }
}
