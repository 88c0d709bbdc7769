namespace Mobbi.RecycleAndGo.Tests;

public sealed class SortingTests
{
    readonly PlaySession play;
    readonly SO_SceneController controller;

    public SortingTests()
    {
        RecycleAndGoSet.Register();
        play = PlaySession.Open(PlaySet.SelectEntryScene("RecycleAndGo/Sorting")).Wait(6);
        controller = SO_SceneController.Instance;
    }

    SO_Bin OpenBin => controller.bins.Single(static bin => bin.IsUsedInLevel);

    [Fact]
    public void A_level_can_be_won_by_taps_alone()
    {
        for (int i = 0; i < 900 && !OpenBin.IsFull(); i++)
        {
            if (FindTappableBag() is { } bag) Tap(bag);
            play.Wait(.5f);
            AssertNoBagIsLost();
        }
        Assert.True(OpenBin.IsFull());
        play.WaitUntil(() => controller.Level == 2).Wait(8);
        Assert.Equal(2, controller.bins.Count(static bin => bin.IsUsedInLevel));
        AssertNoBagIsLost();

        // Returns the bag that a figure holds, or a bag on a belt that belongs in the open bin and is fully visible.
        SO_Bag? FindTappableBag()
        {
            const float VisibleDistance = 4;
            var holder = controller.figs.Find(static figure => figure is { IsIdle: true, Bag: { BeingThrown: false } });
            return holder?.Bag ?? controller.bags.Find(bag => bag.AttachPoint is BeltSlot && bag.Colour == OpenBin.colour
                && MathF.Abs(bag.Transform.Position.X) < VisibleDistance);
        }
    }

    [Fact]
    public void A_bag_dropped_into_the_wrong_bin_returns_to_its_belt()
    {
        play.WaitUntil(() => FindWrongBag() is not null);
        var wrong = FindWrongBag()!;
        play.Wait(2);
        var attachPoint = wrong.AttachPoint;
        play.Drag(wrong.Name, OpenBin.putInBinPoint.Transform.Position).Wait(1);
        Assert.Equal(0, OpenBin.Count);
        Assert.Same(attachPoint, wrong.AttachPoint);

        SO_Bag? FindWrongBag() =>
            controller.bags.Find(bag => bag.AttachPoint is BeltSlot && bag.IsVisible && bag.Colour != OpenBin.colour);
    }

    [Fact]
    public void A_helper_dropped_into_a_bin_climbs_out()
    {
        var figure = controller.figs.Find(static figure => figure.IsIdle)!;
        play.Drag(figure.Name, OpenBin.putInBinPoint.Transform.Position.Add(y: 1)).Wait(8);
        Assert.True(MathF.Abs(figure.Transform.Position.X - OpenBin.Transform.Position.X) > .95f);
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

    [Fact]
    public void A_bin_tapped_while_it_drops_in_still_lands()
    {
        var bin = OpenBin;
        bin.Enter();
        play.Wait(.2f);
        Assert.True(bin.body.LocalPosition.Y > 1);
        play.Tap("Green bin").Wait(1);
        Assert.Equal(0, bin.body.LocalPosition.Y, .01f);
    }

    /// <summary>Makes a free helper catch a bag from a belt. The bag may still be in the air when this method returns.</summary>
    (SO_Fig Helper, SO_Bag Bag) LetHelperCatchBag()
    {
        play.WaitUntil(() => controller.figs.Exists(static figure => figure.CanCatch)
            && controller.bags.Exists(static bag => bag is { AttachPoint: BeltSlot }));
        var helper = controller.figs.First(static figure => figure.CanCatch);
        var bag = controller.bags.First(static bag => bag is { AttachPoint: BeltSlot });
        helper.Catch(bag);
        return (helper, bag);
    }

    /// <summary>Asserts that all rubbish bags are on a belt, held, moving or waiting off the screen.</summary>
    void AssertNoBagIsLost()
    {
        Assert.Equal(20, controller.bags.Count);
        Assert.All(controller.bags, static bag =>
        {
            bool isMoving = bag.BeingThrown || bag.IsDragging || !bag.IsTouchable;
            Assert.True(!bag.InPlay || bag.IsAttached || isMoving, $"{bag.Name} is lost at {bag.Transform.Position}.");
        });
    }

    void Tap(SO_Bag bag) => play.Tap(bag.Name);
}
