namespace Mobbi.AmusementPark.Tests;

public sealed class FairTests
{
    [Fact]
    public void Whoever_comes_in_for_a_customer_without_a_table_stands_before_the_carousel()
    {
        AmusementParkSet.Register();
        var play = Play.Open(PlaySet.WayTo("AmusementPark/Fair")).RunUntil(static () => Fair is { stationFoodStand.Served: not null });
        var first = Fair.figs.FindAll(static fig => fig.Object.IsActive);
        var free = first.FindAll(static fig => !fig.IsAttached);
        for (int i = 0; i < free.Count; i++) free[i].AttachToPoint(Fair.stationTable.spots[i]);

        Fair.stationFoodStand.GetOrder();
        FU_Tottle? next = null;
        play.RunUntil(() => (next = Fair.figs.Find(fig => fig.Object.IsActive && !first.Contains(fig))) is not null, atMost: 60);

        Assert.Contains(next!.Origin.Position.Z, Fair.draggingPlaneZLevels);
        Assert.Equal(next.Origin.Position.Z, next.ZPlane);
    }

    static FunAtTheFair Fair => FunAtTheFair.Instance;
}
