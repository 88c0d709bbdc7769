namespace Mobbi.Treehouse.Tests;

public sealed class DreamTests
{
    readonly PlaySession play;
    readonly DRTRSceneController night;

    public DreamTests()
    {
        TreehouseSet.Register();
        play = PlaySession.Open(PlaySet.GetEntryScene("Treehouse/Dream")).Wait(1);
        night = DRTRSceneController.Instance;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Taps_on_the_dreaming_kid_are_enough_to_climb_every_tree_and_the_umbrella_leads_home(int level)
    {
        Climb(level);
        play.Tap("Golden door").WaitUntil(() => night.Tree.IsUmbrellaOut).Wait(1).Tap("Umbrella").WaitUntil(() => night.playBedroom);
        Assert.Equal(Math.Min(level + 1, 2), DreamProgress.Level);
        Assert.All(night.kids, static child => Assert.IsType<DeepSleepState>(child.CurrentState));
    }

    [Fact]
    public void A_tap_on_any_sleeping_face_begins_a_dream()
    {
        play.WaitUntil(() => night.playBedroom).Wait(2);
        foreach (var child in night.kids)
        {
            play.Press(Camera.Main!.ToScreen(child.Require(Joint.Head).PointToWorld(new(0, .5f, 0))).AsVector2());
            Assert.Equal(child.Object, Pointers.Fingers.Single().Pressed);
            Pointers.CancelAll();
        }
        play.Tap(Camera.Main!.ToScreen(night.kids[0].Require(Joint.Head).PointToWorld(new(0, .5f, 0))).AsVector2());
        play.WaitUntil(() => night.playTreehouse);
    }

    [Fact]
    public void An_umbrella_that_is_dropped_goes_back_to_the_point_in_front_of_its_door()
    {
        Climb(0);
        var tree = night.Tree;
        play.Hold("Golden door", .6f).WaitUntil(() => tree.IsUmbrellaOut).Wait(.5f);
        play.Drag("Umbrella", tree.Top.Transform.Position.Add(y: 2.5f)).Wait(1);
        Assert.Same(tree.umbrellaEmergePoint, tree.umbrella.AttachPoint);
        // If the player leaves the scene before the child holds the umbrella, the umbrella returns behind its door, and all children to
        // bed.
        play.Tap("Umbrella");
        night.HandleTransitionAway();
        night.HandleOutOfSight();
        play.Wait(1);
        Assert.Same(tree.umbrellaHome, tree.umbrella.AttachPoint);
        Assert.Equal(night.beds, night.kids.Select(static child => child.AttachPoint!));
    }

    [Theory]
    [InlineData(true, 0)]
    [InlineData(true, 60)]
    [InlineData(false, 60)]
    public void The_umbrella_takes_the_kid_home_even_if_one_of_them_is_touched_before_they_meet(bool isKidTouched, float dragDistance)
    {
        Climb(0);
        play.Tap("Golden door").WaitUntil(() => night.Tree.IsUmbrellaOut).Wait(1);
        var umbrella = play.GetTouchPoint("Umbrella");
        var touched = play.GetTouchPoint(isKidTouched ? night.kids[0].Name : "Umbrella");
        int pointerId = play.Tap(umbrella).Press(touched);
        play.Move(pointerId, touched + new Vector2(0, dragDistance), seconds: .05f).Release(pointerId).WaitUntil(() => night.playBedroom);
    }

    [Fact]
    public void A_kid_that_is_dropped_behind_the_basket_gets_in()
    {
        var kid = FallAsleep(1);
        var ground = night.climb.Floor!;
        play.Drag(kid.Name, ground.rightBoundry.Position.Add(x: .3f, y: .8f));
        Assert.Null(kid.AttachPoint);
        play.WaitUntil(() => night.climb.Floor != ground, atMost: 10);
    }

    [Fact]
    public void A_kid_can_get_into_a_basket_that_is_tapped_repeatedly()
    {
        FallAsleep(1);
        var ground = night.climb.Floor!;
        for (int taps = 0; night.climb.Floor == ground; taps++)
        {
            Assert.True(taps < 40, "The kid has not reached the next floor.");
            night.climb.HandleWinchTap(ground.winches[0]);
            play.Wait(.3f);
        }
    }

    [Fact]
    public void The_sound_of_the_crank_stops_when_the_player_leaves_during_a_ride()
    {
        const string Crank = Audio_Treehouse.SFX.th_winch_loop;
        FallAsleep(1);
        night.climb.HandleWinchTap(night.climb.Floor!.winches[0]);
        play.WaitUntil(static () => Sound.IsPlaying(Crank)).Wait(.3f);
        night.HandleTransitionAway();
        night.HandleOutOfSight();
        play.Wait(2);
        Assert.False(Sound.IsPlaying(Crank));
    }

    DRTR_Fig FallAsleep(int level)
    {
        DreamProgress.Level = level;
        play.WaitUntil(() => night.playBedroom);
        var kid = night.kids[level];
        play.Tap(kid.Name).WaitUntil(() => night.playTreehouse).Wait(3);
        return kid;
    }

    void Climb(int level)
    {
        var kid = FallAsleep(level);
        for (int taps = 0; night.climb.Floor != night.Tree.Top; taps++)
        {
            Assert.True(taps < 12, "The kid has not reached the top.");
            play.Tap(kid.Name).WaitUntil(() => !kid.IsBusy);
        }
    }
}
