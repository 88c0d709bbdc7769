namespace Mobbi.RecycleAndGo.Tests;

public sealed class SortingHelperTests : SortingFixture
{
    [Fact]
    public void A_helper_dropped_into_a_bin_climbs_out()
    {
        var figure = controller.figs.Find(static figure => figure.IsIdle)!;
        play.Drag(figure.Name, OpenBin.putInBinPoint.Transform.Position.Add(y: 1)).Wait(8);
        Assert.True(MathF.Abs(figure.Transform.Position.X - OpenBin.Transform.Position.X) > .95f);
    }

    [Fact]
    public void A_helper_walks_in_behind_the_bins()
    {
        var helper = controller.varno;
        var bin = controller.bins[0].Transform.Position;
        helper.WalkIn();
        play.Wait(.3f).WaitUntil(() => helper.Transform.Position.X > bin.X);
        Assert.True(helper.Transform.Position.Z > bin.Z + 1);
    }

    [Fact]
    public void A_helper_who_falls_while_a_bag_arrives_lands_with_the_bag()
    {
        var (figure, bag) = LetHelperCatchBag();
        play.Touch(figure.Name).MoveTo(play.GetTouchPoint(figure.Name) + new Vector2(-200, 200), seconds: .25f).Lift()
            .WaitUntil(() => figure.Bag == bag).Wait(1);
        Assert.Equal(figure.groundLevel, figure.Transform.Position.Y, .01f);
    }

    [Fact]
    public void Releasing_the_bag_of_a_helper_does_not_keep_the_helper_off_the_screen()
    {
        var (figure, bag) = LetHelperCatchBag();
        play.WaitUntil(() => figure.IsIdle && figure.Bag == bag);
        var finger = play.Touch(bag.Name);
        figure.WalkIn();
        finger.Lift().WaitUntil(() => figure.IsVisible && !figure.IsBusy, timeout: 12);
    }

    /// <summary>Makes a free helper catch a bag from a belt. The bag may still be in mid-air when this method returns.</summary>
    (SO_Fig Helper, SO_Bag Bag) LetHelperCatchBag()
    {
        play.WaitUntil(() => controller.figs.Exists(static figure => figure.CanCatch)
            && controller.bags.Exists(static bag => bag is { AttachPoint: BeltSlot }));
        var helper = controller.figs.First(static figure => figure.CanCatch);
        var bag = controller.bags.First(static bag => bag is { AttachPoint: BeltSlot });
        helper.Catch(bag);
        return (helper, bag);
    }
}
