namespace Mobbi.Treehouse.Tests;

public sealed class DreamTests
{
    readonly PlaySession play;
    readonly DRTRSceneController night;

    public DreamTests()
    {
        TreehouseSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("Treehouse/Dream")).Wait(1);
        night = DRTRSceneController.Instance;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void Taps_on_the_dreaming_kid_are_enough_to_climb_every_tree_and_the_umbrella_leads_home(int level)
    {
        ClimbToTop(level);
        OpenGoldenDoor();

        play.Tap("Umbrella").WaitUntil(() => night.playBedroom);

        Assert.Equal(Math.Min(level + 1, 2), DreamProgress.Level);
        Assert.All(night.kids, static child => Assert.IsType<DeepSleepState>(child.CurrentState));
    }

    [Fact]
    public void The_kids_fall_asleep_only_when_the_player_comes()
    {
        var visit = PlaySession.Open(PlaySet.PrepareEntryScene("Treehouse/Skate")).Wait(6);
        var kids = DRTRSceneController.Instance.kids;
        Assert.All(kids, static child => Assert.True(child.IsIdle));

        visit.Tap("Left arrow").Wait(5);

        Assert.All(kids, static child => Assert.IsType<DeepSleepState>(child.CurrentState));
    }

    [Fact]
    public void A_tap_on_any_sleeping_face_begins_a_dream()
    {
        play.WaitUntil(() => night.playBedroom).Wait(2);
        foreach (var child in night.kids)
        {
            play.Touch(child.Require(Joint.Head).PointToWorld(new(0, .5f, 0)));
            Assert.Equal(child.Object, Pointers.Fingers.Single().Pressed);
            Pointers.CancelAll();
        }

        play.Tap(night.kids[0].Require(Joint.Head).PointToWorld(new(0, .5f, 0))).WaitUntil(() => night.playTreehouse);
    }

    [Fact]
    public void An_umbrella_that_is_dropped_goes_back_to_the_point_in_front_of_its_door()
    {
        ClimbToTop(level: 0);
        var tree = night.Tree;
        play.Hold("Golden door", seconds: .6f).WaitUntil(() => tree.IsUmbrellaOut).Wait(.5f);

        play.Drag("Umbrella", tree.Top.Transform.Position.Add(y: 2.5f)).Wait(1);

        Assert.Same(tree.umbrellaEmergePoint, tree.umbrella.AttachPoint);
    }

    [Fact]
    public void The_umbrella_and_all_kids_are_back_in_their_places_when_the_player_leaves_before_the_flight()
    {
        ClimbToTop(level: 0);
        var tree = night.Tree;
        OpenGoldenDoor();
        play.Tap("Umbrella");

        LeaveScene();
        play.Wait(1);

        Assert.Same(tree.umbrellaHome, tree.umbrella.AttachPoint);
        Assert.Equal(night.beds, night.kids.Select(static child => child.AttachPoint!));
    }

    [Fact]
    public void The_umbrella_takes_the_kid_home_even_if_the_kid_is_tapped_before_they_meet()
    {
        OpenGoldenDoorOfFirstTree();

        play.Tap("Umbrella").Touch(night.kids[0].Name).Wait(.05f).Lift();

        play.WaitUntil(() => night.playBedroom);
    }

    [Fact]
    public void The_umbrella_takes_the_kid_home_even_if_the_kid_is_dragged_before_they_meet()
    {
        OpenGoldenDoorOfFirstTree();

        NudgeUp(play.Tap("Umbrella").Touch(night.kids[0].Name));

        play.WaitUntil(() => night.playBedroom);
    }

    [Fact]
    public void The_umbrella_takes_the_kid_home_even_if_the_umbrella_is_dragged_before_they_meet()
    {
        OpenGoldenDoorOfFirstTree();
        var umbrella = play.GetTouchPoint("Umbrella");

        NudgeUp(play.Tap(umbrella).Touch(umbrella));

        play.WaitUntil(() => night.playBedroom);
    }

    void OpenGoldenDoorOfFirstTree()
    {
        ClimbToTop(level: 0);
        OpenGoldenDoor();
    }

    // Drags the touched object up a little, and drops it.
    static void NudgeUp(TestFinger finger) => finger.MoveTo(finger.Position + new Vector2(0, 60), seconds: .05f).Lift();

    [Fact]
    public void A_kid_that_is_dropped_behind_the_basket_gets_in()
    {
        var kid = StartDream(level: 1);
        var ground = night.climb.Floor!;

        play.Drag(kid.Name, ground.rightBoundry.Position.Add(x: .8f, y: .8f));

        Assert.Null(kid.AttachPoint);
        play.WaitUntil(() => night.climb.Floor != ground, timeout: 10);
    }

    [Fact]
    public void A_kid_can_get_into_a_basket_that_is_tapped_repeatedly()
    {
        const int MaxTaps = 40;
        StartDream(level: 1);
        var ground = night.climb.Floor!;

        for (int taps = 0; night.climb.Floor == ground; taps++)
        {
            Assert.True(taps < MaxTaps, "The kid has not reached the next floor.");
            night.climb.HandleWinchTap(ground.winches[0]);
            play.Wait(.3f);
        }
    }

    [Fact]
    public void The_sound_of_the_crank_stops_when_the_player_leaves_during_a_ride()
    {
        const string Crank = Audio_Treehouse.SFX.th_winch_loop;
        StartDream(level: 1);
        night.climb.HandleWinchTap(night.climb.Floor!.winches[0]);
        play.WaitUntil(static () => Sound.IsPlaying(Crank)).Wait(.3f);

        LeaveScene();
        play.Wait(2);

        Assert.False(Sound.IsPlaying(Crank));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void The_kid_never_passes_through_the_open_door_of_a_box(int level)
    {
        var kid = StartDream(level);
        var doors = night.Tree.treeBlocks.SelectMany(static floor => floor.portals)
            .Select(static portal => portal.window.Transform).ToList();
        while (night.climb.Floor != night.Tree.Top)
        {
            play.Tap(kid.Name).WaitUntil(() =>
            {
                Assert.DoesNotContain(doors, IsInDoor);
                return !kid.IsBusy;
            });
        }

        bool IsInDoor(Transform door)
        {
            var position = Vector3.Transform(kid.Transform.Position, door.WorldToLocal);
            return MathF.Abs(position.X) < DreamModels.PortalWidth && MathF.Abs(position.Z) < .1f && position.Y is > -1 and < 1;
        }
    }

    void LeaveScene()
    {
        night.HandleTransitionAway();
        night.HandleOutOfSight();
    }

    /// <summary>Starts the dream of the given level, and returns the dreaming kid.</summary>
    /// <param name="level">Zero-based index of the level. Each level has its own tree and kid.</param>
    DRTR_Fig StartDream(int level)
    {
        DreamProgress.Level = level;
        play.WaitUntil(() => night.playBedroom);
        var kid = night.kids[level];
        play.Tap(kid.Name).WaitUntil(() => night.playTreehouse).Wait(3);
        return kid;
    }

    /// <summary>Starts the dream of the given level, and taps the dreaming kid until they are on the top floor of the tree.</summary>
    /// <param name="level">Zero-based index of the level.</param>
    void ClimbToTop(int level)
    {
        const int MaxTaps = 12;
        var kid = StartDream(level);
        for (int taps = 0; night.climb.Floor != night.Tree.Top; taps++)
        {
            Assert.True(taps < MaxTaps, "The kid has not reached the top.");
            play.Tap(kid.Name).WaitUntil(() => !kid.IsBusy);
        }
    }

    void OpenGoldenDoor() => play.Tap("Golden door").WaitUntil(() => night.Tree.IsUmbrellaOut).Wait(1);
}
