namespace Mobbi.AmusementPark.Tests;

public sealed class FairTests
{
    [Fact]
    public void A_new_customer_stands_in_front_of_the_carousel_if_all_tables_are_taken()
    {
        AmusementParkSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("AmusementPark/Fair"))
            .WaitUntil(static () => Fair is { stationFoodStand.Served: not null });
        var first = Fair.figs.FindAll(static figure => figure.Object.IsActive);
        var free = first.FindAll(static figure => !figure.IsAttached);
        for (int i = 0; i < free.Count; i++) free[i].AttachToPoint(Fair.stationTable.spots[i]);

        Fair.stationFoodStand.GetOrder();
        FU_Tottle? next = null;
        play.WaitUntil(() => (next = Fair.figs.Find(figure => figure.Object.IsActive && !first.Contains(figure))) is not null, atMost: 60);

        Assert.Contains(next!.origin.Position.Z, Fair.draggingPlaneZLevels);
        Assert.Equal(next.origin.Position.Z, next.ZPlane);
    }

    [Fact]
    public void All_figures_that_fetch_a_balloon_get_one_and_stand_apart()
    {
        AmusementParkSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("AmusementPark/Fair"))
            .WaitUntil(static () => Fair is { seller.IsReadyToInteract: true });
        var free = Fair.figs.FindAll(static figure => figure is { Object.IsActive: true, IsAttached: false });
        foreach (var figure in free) play.Tap(PixelOf(figure.HeadTransform.Position)).Wait(.3f);

        play.WaitUntil(() => free.TrueForAll(static figure => figure is { HeldProps.Count: 1, IsBusy: false })).Wait(2);

        Assert.Equal(2, free.Count);
        Assert.True(Vector3.Distance(free[0].Transform.Position, free[1].Transform.Position) > .5f);
    }

    [Fact]
    public void A_figure_floating_under_two_balloons_releases_them_to_ride_the_carousel()
    {
        AmusementParkSet.Register();
        var play = PlaySession.Open(PlaySet.GetEntryScene("AmusementPark/Fair"))
            .WaitUntil(static () => Fair is { seller.IsReadyToInteract: true });
        var figure = Fair.figs.Find(static figure => figure is { Object.IsActive: true, IsAttached: false })!;
        foreach (var hand in figure.Object.GetAllInChildren<PropHoldPoint>()
            .Where(static hand => hand.holdPosition != HoldPosition.BothHands))
            Fair.seller.GetNewBalloon().AttachToPoint(hand);
        play.WaitUntil(() => figure.IsInAir).Wait(3);
        int pointerId = play.Press(PixelOf(figure.HeadTransform.Position));

        var seat = Fair.stationCarousel.spots.MinBy(static seat => seat.Transform.Position.Z)!;
        play.Move(pointerId, PixelOf(seat.Transform.Position.Add(y: .8f))).Wait(.5f).Release(pointerId).Wait(2);

        Assert.True(Fair.stationCarousel.IsInASpot(figure));
        Assert.Empty(figure.HeldProps);
    }

    static Vector2 PixelOf(Vector3 position) => Camera.Main!.ToScreen(position).AsVector2();

    static FunAtTheFair Fair => FunAtTheFair.Instance;
}
