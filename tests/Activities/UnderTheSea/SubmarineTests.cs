namespace Mobbi.UnderTheSea.Tests;

public sealed class SubmarineTests : TreasureHunt
{
    [Fact]
    public void Leaving_during_a_dive_brings_the_submarine_back_to_the_pier_over_a_single_cave()
    {
        Dive();
        play.WaitUntil(static () => Submarine.Transform.Position.Y < -6);

        play.Tap("Left arrow").Wait(3).Tap("Right arrow").Wait(3);

        var camera = Submarine.subCamController.subSceneCamera;
        Assert.False(Submarine.IsOnDive);
        Assert.Equal(Submarine.dockingRef.Position, Submarine.Transform.Position);
        Assert.InRange(Vector3.Distance(camera.DefaultPose.Position, camera.Pose.Position), 0, .01f);
        Assert.Single(Hunt.caveGenerator.Transform.Children, static child => child.Name == "Cave");
        Assert.Equal(10, Hunt.caveGenerator.Coins.Count);
    }

    [Fact]
    public void The_arrows_appear_after_a_pause_in_which_no_coin_is_visible()
    {
        DiveToCave();
        play.Wait(10);
        Assert.False(play.Find("Right arrow").IsActive);

        // The last coin lies far below, in the side cave.
        CollectCoins(Hunt.caveGenerator.Coins.SkipLast(1));
        play.Tap(Screen.Size * new Vector2(.6f, .5f)).Wait(5);
        Assert.False(play.Find("Right arrow").IsActive);

        play.Wait(6).Tap("Right arrow").Wait(3);
        Assert.False(Hunt.IsActiveScene);
    }

    [Fact]
    public void The_bow_stays_out_of_the_rock()
    {
        DiveToCave();

        play.Touch(Screen.Size * new Vector2(.5f, .02f));
        play.Wait(4);

        List<RayHit> hits = [];
        Toybox.Physics.RayCastAll(new(Submarine.Transform.Position, Submarine.pivotTransform.Forward), hits, maxDistance: 2.6f);
        Assert.DoesNotContain(hits, static hit => hit.Collider.Name == "Wall");
    }

    [Fact]
    public void The_next_coin_is_in_the_picture_and_a_tap_on_it_does_not_end_the_dive()
    {
        DiveToCave();
        play.Wait(8);
        var coinPixel = Hunt.caveGenerator.Coins.Select(static coin => SeaTestScene.GetPixel(coin.Transform.Position)).First(IsOnScreen);

        play.Tap(coinPixel).Wait(3);

        Assert.True(Hunt.IsActiveScene && Submarine.IsOnDive);

        static bool IsOnScreen(Vector2 pixel) =>
            pixel.X > 0 && pixel.Y > 0 && pixel.X < Screen.Width && pixel.Y < Screen.Height;
    }

    [Fact]
    public void A_finger_that_stays_down_at_a_found_coin_steers_on_when_it_moves()
    {
        DiveToCave();
        play.Wait(4);
        var target = Screen.Size * new Vector2(.85f, .45f);
        var finger = play.Touch(target);
        play.WaitUntil(static () => Hunt.CoinCount == 1).Wait(2);
        float coinX = Submarine.Transform.Position.X;

        finger.MoveTo(target.Add(x: 40)).Wait(1);

        Assert.True(Submarine.Transform.Position.X > coinX + 2);
    }
}
