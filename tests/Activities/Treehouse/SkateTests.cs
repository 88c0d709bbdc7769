namespace Mobbi.Treehouse.Tests;

public sealed class SkateTests
{
    readonly PlaySession play;
    readonly SceneController_TRSK park;

    public SkateTests()
    {
        TreehouseSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("Treehouse/Skate")).Wait(3);
        park = SceneController_TRSK.Instance;
    }

    [Fact]
    public void Confetti_bursts_in_front_of_the_half_pipe_and_not_inside_it()
    {
        ParticleSystem[] cannons = [park.confetti.confettiLeft, park.confetti.confettiCenter, park.confetti.confettiRight];
        Assert.All(cannons, static cannon => Assert.True(cannon.Transform.Position.Z < HalfPipe.FrontZ));
    }

    [Fact]
    public void A_tap_with_a_finger_that_slips_starts_a_ride_and_speeds_it_up()
    {
        var skater = park.skaters[0];
        TapAndSlip();
        play.WaitUntil(() => skater.IsKidSkating, timeout: 5).Wait(1);
        float speed = skater.CurrentSpeed;

        TapAndSlip();

        Assert.True(skater.IsKidSkating);
        Assert.True(skater.CurrentSpeed > speed);

        void TapAndSlip()
        {
            var position = play.GetTouchPoint(skater.Name);
            play.Touch(position).MoveTo(position with { Y = position.Y + .02f * Screen.Height }, seconds: .1f).Lift();
        }
    }

    [Fact]
    public void A_skater_who_lands_on_his_deck_during_the_cheers_is_counted_after_them()
    {
        FinishFirstRound();
        // The second round needs three skaters. The last one arrives while the others are still celebrated, and reaches its deck before the
        // celebration ends.
        play.Wait(1);
        foreach (var skater in park.skaters.ToList()) DragToOwnDeck(skater);
        play.WaitUntil(() => park.skaters.Count == 3, timeout: 3).WaitUntil(() => park.skaters[2].IsTouchable, timeout: 3);

        DragToOwnDeck(park.skaters[2]);

        play.WaitUntil(() => park.skaters.TrueForAll(static skater => !skater.IsTouchable), timeout: 5);
    }

    [Fact]
    public void A_skater_who_is_dragged_away_frees_only_his_own_lane()
    {
        var first = park.skaters[0];
        var second = park.skaters[1];
        play.Tap(first.Name).WaitUntil(() => first.CurrentPathGroup is not null);
        var lane = first.CurrentPathGroup!;
        play.WaitUntil(() => !first.IsKidSkating, timeout: 60).Wait(1).Tap(first.Name).WaitUntil(() => !first.IsBusy);
        Assert.True(lane.IsPathAvailable);
        lane.Take(second);

        play.Drag(first.Name, park.GetSpot(-1, first.Lane).Add(y: .5f));

        Assert.Single(park.pathsManager.pathsGroups, static group => !group.IsPathAvailable);
    }

    [Fact]
    public void A_skater_counts_only_on_the_deck_where_he_landed_last()
    {
        var skater = park.skaters[0];
        bool belongsLeft = skater.KidSortingColor == park.leftSortingRegion.Color;
        var ownDeck = belongsLeft ? park.leftSortingRegion : park.rightSortingRegion;
        var wrongDeck = belongsLeft ? park.rightSortingRegion : park.leftSortingRegion;
        Assert.True(wrongDeck.IsMisplaced(skater));

        ownDeck.AddKidToRegion(skater);

        Assert.False(wrongDeck.IsMisplaced(skater));
    }

    [Fact]
    public void A_flag_that_is_tapped_while_it_changes_colour_keeps_its_position_and_rotation()
    {
        var deck = park.leftSortingRegion;
        var position = deck.flag.LocalPosition;
        var rotation = deck.flag.LocalRotation;
        deck.SetRegion(1, SortingRegion_TRSK.RegionColor.Green);
        play.Wait(.2f);

        play.Tap(Camera.GetCameraOf(deck).ToScreen(deck.flag.Position.Add(y: 2.6f, x: .5f)).AsVector2()).Wait(2);

        Assert.Equal(position, deck.flag.LocalPosition);
        Assert.Equal(1, MathF.Abs(Quaternion.Dot(rotation, deck.flag.LocalRotation)), 4);
    }

    [Fact]
    public void A_riding_skater_who_is_dragged_hangs_from_the_point_where_the_finger_caught_him()
    {
        var skater = park.skaters[0];
        play.Tap(skater.Name).WaitUntil(() => skater.IsKidSkating && MathF.Abs(skater.Transform.Position.X) < .3f);
        var finger = play.Touch(skater.Name);
        var offset = GetOffsetFromFinger();

        finger.MoveTo(finger.Position.Add(y: .4f * Screen.Height)).Wait(.3f);

        Assert.InRange(Vector2.Distance(offset, GetOffsetFromFinger()), 0, .05f * Screen.Height);

        Vector2 GetOffsetFromFinger() => Camera.GetCameraOf(park).ToScreen(skater.Transform.Position).AsVector2() - finger.Position;
    }

    [Fact]
    public void A_skater_who_is_dragged_for_a_moment_at_the_bottom_does_not_hang_in_the_air()
    {
        var skater = park.skaters[0];
        play.Tap(skater.Name).WaitUntil(() => skater.IsKidSkating && MathF.Abs(skater.Transform.Position.X) < .3f);
        var position = play.GetTouchPoint(skater.Name);

        var finger = play.Touch(position);
        Pointers.Move(finger.PointerId, position + new Vector2(1.2f * Pointers.FingertipPixels, 0));
        finger.Lift().Wait(.5f);

        Assert.False(skater.IsKidSkating);
        Assert.InRange(skater.Transform.Position.Y, 0, 1);
    }

    [Fact]
    public void A_skater_who_is_pushed_along_a_deck_does_not_look_as_if_he_is_falling()
    {
        var skater = park.skaters[0];
        string? lastState = null;
        skater.Require<Animator>().StateEntered += state => lastState = state.Name;
        var finger = play.Touch(skater.Name);

        finger.MoveTo(finger.Position + new Vector2(-50, 0)).Lift().Wait(1);

        Assert.Equal("Idling", lastState);
    }

    [Fact]
    public void Two_skaters_who_have_rolled_out_do_not_cover_each_other()
    {
        foreach (var skater in park.skaters) play.Tap(skater.Name).Wait(1);
        play.WaitUntil(() => park.skaters.TrueForAll(static skater => !skater.IsKidSkating));

        Assert.True(MathF.Abs(park.skaters[0].Transform.Position.X - park.skaters[1].Transform.Position.X) > 1);
    }

    [Fact]
    public void A_skater_at_the_top_of_the_highest_ride_still_leans_against_the_wall()
    {
        var skater = park.skaters[0];
        var path = park.pathsManager.pathsGroups[skater.Lane].GetLeftPathByLevel(3)!;

        var ride = skater.RunCoroutine(path.SkateOnPath(skater));
        play.WaitUntil(() => !ride.IsRunning);

        Assert.InRange(Angle.Between(skater.Transform.Rotation, Quaternion.Identity), 80, 100);
    }

    static bool IsOnWrongDeck(Tottle_TRSK skater) => skater.CurrentSortingRegion?.IsMisplaced(skater) == true;

    /// <summary>Sorts all skaters of the first round, and waits for the first skater of the second round.</summary>
    void FinishFirstRound()
    {
        var firstRound = park.CurrentRound;
        while (park.CurrentRound == firstRound || !park.skaters.Exists(static skater => skater.IsTouchable))
        {
            if (park.skaters.Find(static skater => skater.IsTouchable && IsOnWrongDeck(skater)) is { } skater) DragToOwnDeck(skater);
            play.Wait(.2f);
        }
    }

    void DragToOwnDeck(Tottle_TRSK skater)
    {
        int side = skater.KidSortingColor == park.leftSortingRegion.Color ? -1 : 1;
        play.Drag(skater.Name, park.GetSpot(side, skater.Lane).Add(y: .5f));
    }
}
