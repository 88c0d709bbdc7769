namespace Mobbi.AmusementPark.Tests;

public sealed class FairTests
{
    readonly PlaySession play;

    public FairTests()
    {
        AmusementParkSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("AmusementPark/Fair"));
    }

    static FunAtTheFair Fair => FunAtTheFair.Instance;

    static List<FU_Tottle> FreeVisitors => Fair.figs.FindAll(static visitor => visitor is { Object.IsActive: true, IsAttached: false });

    [Fact]
    public void A_new_customer_stands_in_front_of_the_carousel_if_all_tables_are_taken()
    {
        play.WaitUntil(static () => Fair is { stationFoodStand.Served: not null });
        var firstVisitors = Fair.figs.FindAll(static visitor => visitor.Object.IsActive);
        var freeVisitors = FreeVisitors;
        for (int i = 0; i < freeVisitors.Count; i++) freeVisitors[i].AttachToPoint(Fair.stationTable.spots[i]);

        Fair.stationFoodStand.GetOrder();
        play.WaitUntil(() => FindNewVisitor() is not null, timeout: 60);

        var newVisitor = FindNewVisitor()!;
        Assert.Contains(newVisitor.origin.Position.Z, Fair.draggingPlaneZLevels);
        Assert.Equal(newVisitor.origin.Position.Z, newVisitor.ZPlane);

        FU_Tottle? FindNewVisitor() => Fair.figs.Find(visitor => visitor.Object.IsActive && !firstVisitors.Contains(visitor));
    }

    [Fact]
    public void A_customer_who_is_tapped_again_and_again_takes_the_dish_to_the_table()
    {
        const int MaxTaps = 25;
        play.WaitUntil(static () => Fair is { stationFoodStand.Served: not null }).Wait(2);
        var customer = Fair.stationFoodStand.Served!;

        for (int taps = 0; taps < MaxTaps && !Fair.stationTable.IsInASpot(customer); taps++)
            play.Tap(customer.HeadTransform.Position).Wait(.1f);

        Assert.True(Fair.stationTable.IsInASpot(customer));
    }

    [Fact]
    public void A_customer_who_is_served_after_the_player_has_left_takes_the_dish_to_the_table_on_the_next_visit()
    {
        play.WaitUntil(static () => Fair is { stationFoodStand.Served: not null }).Wait(2);
        var customer = (FU_Tottle)Fair.stationFoodStand.Served!;

        Fair.stationFoodStand.GetOrder();
        play.Wait(1.8f).Tap("Right arrow").Wait(4).Tap("Left arrow").Wait(4);

        Assert.True(Fair.stationTable.IsInASpot(customer));
    }

    [Fact]
    public void All_figures_that_fetch_a_balloon_get_one_and_stand_apart()
    {
        play.WaitUntil(static () => Fair is { seller.IsReadyToInteract: true });
        var visitors = FreeVisitors;

        foreach (var visitor in visitors) play.Tap(visitor.HeadTransform.Position).Wait(.3f);
        play.WaitUntil(() => visitors.TrueForAll(static visitor => visitor is { HeldProps.Count: 1, IsBusy: false })).Wait(2);

        Assert.Equal(2, visitors.Count);
        Assert.True(Vector3.Distance(visitors[0].Transform.Position, visitors[1].Transform.Position) > .5f);
    }

    [Fact]
    public void A_figure_floating_under_two_balloons_releases_them_to_ride_the_carousel()
    {
        play.WaitUntil(static () => Fair is { seller.IsReadyToInteract: true });
        var visitor = FreeVisitors[0];
        GiveBalloonToEachHand(visitor);
        play.WaitUntil(() => visitor.IsInAir).Wait(3);
        var frontSeat = Fair.stationCarousel.spots.MinBy(static seat => seat.Transform.Position.Z)!;

        play.Touch(visitor.HeadTransform.Position).MoveTo(frontSeat.Transform.Position.Add(y: .8f)).Wait(.5f).Lift()
            .Wait(2);

        Assert.True(Fair.stationCarousel.IsInASpot(visitor));
        Assert.Empty(visitor.HeldProps);
    }

    [Fact]
    public void The_music_ends_when_a_finger_holds_the_turning_crank_still()
    {
        play.WaitUntil(static () => Fair is { seller.IsReadyToInteract: true });
        play.Tap("Crank").Wait(.5f);
        var crank = play.Find("Crank").Require<Gear>();
        Assert.True(IsPlaying(crank));

        var finger = play.Touch("Crank");
        finger.MoveTo(finger.Position + new Vector2(80, 0)).Wait(1).Lift().Wait(1);

        Assert.Equal(0, crank.SpinVelocity);
        Assert.False(IsPlaying(crank));

        static bool IsPlaying(Gear gear) => Sound.IsPlaying(gear.soundGroupId, gear.Transform);
    }

    [Fact]
    public void A_tap_with_a_slipping_finger_speeds_the_carousel_up_like_any_other()
    {
        play.WaitUntil(static () => Fair is { stationCarousel.IsStopped: false }).WaitUntil(static () => Fair.stationCarousel.IsStopped);
        var crank = play.Find("Crank").Require<Gear>();

        TapWithSlippingFinger();
        Assert.Equal(crank.tapSpinVelocity, crank.SpinVelocity);

        TapWithSlippingFinger();
        Assert.True(crank.SpinVelocity > crank.tapSpinVelocity);

        void TapWithSlippingFinger()
        {
            var finger = play.Touch("Crank");
            finger.MoveTo(finger.Position + new Vector2(.02f * Screen.Height, 0), seconds: .1f).Wait(.05f).Lift();
        }
    }

    [Fact]
    public void The_carousel_carries_its_riders_forwards()
    {
        play.WaitUntil(static () => Fair is { stationCarousel.IsStopped: false });
        var rider = Fair.figs.Find(Fair.stationCarousel.IsInASpot)!;
        var start = rider.Transform.Position;

        play.Wait(.1f);

        Assert.True(Vector3.Dot(rider.Transform.Position - start, rider.Transform.Forward) > .1f);
    }

    [Fact]
    public void A_visitor_jumps_onto_the_turning_carousel_without_a_leap()
    {
        const float MaxStep = 1;
        play.WaitUntil(static () => Fair is { stationCarousel.IsStopped: false }).WaitUntil(static () => Fair.stationCarousel.IsStopped);
        var visitor = FreeVisitors[0];
        play.WaitUntil(() => visitor.IsIdle);
        Fair.stationCarousel.StartCarousel();
        Assert.True(Fair.stationCarousel.AddToSpot(visitor));

        while (!Fair.stationCarousel.IsInASpot(visitor))
        {
            var position = visitor.Transform.Position;
            play.Wait(Time.FrameSeconds);
            Assert.InRange(Vector3.Distance(position, visitor.Transform.Position), 0, MaxStep);
        }
    }

    static void GiveBalloonToEachHand(FU_Tottle visitor)
    {
        foreach (var hand in visitor.Object.GetAllInChildren<PropHoldPoint>())
        {
            if (hand.holdPosition != HoldPosition.BothHands) Fair.seller.GetNewBalloon().AttachToPoint(hand);
        }
    }
}
