namespace Mobbi.RecycleAndGo.Tests;

public sealed class SortingBinTests : SortingFixture
{
    [Fact]
    public void A_level_can_be_won_by_taps_alone()
    {
        const int MaxTaps = 900;
        for (int tap = 0; tap < MaxTaps && !OpenBin.IsFull(); tap++)
        {
            if (FindTappableBag() is { } bag) play.Tap(bag.Name);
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
        var bag = FindWrongBag()!;
        play.Wait(2);
        var beltSlot = bag.AttachPoint;

        play.Drag(bag.Name, OpenBin.putInBinPoint.Transform.Position).Wait(1);

        Assert.Equal(0, OpenBin.Count);
        Assert.Same(beltSlot, bag.AttachPoint);

        SO_Bag? FindWrongBag() =>
            controller.bags.Find(bag => bag.AttachPoint is BeltSlot && bag.IsVisible && bag.Colour != OpenBin.colour);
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

    [Fact]
    public void Bags_left_over_at_the_end_of_a_level_shrink_before_they_disappear()
    {
        play.WaitUntil(() => FindBagOnBelt(static bag => bag.Colour != Bins.Green) is not null);
        var heldBag = FindBagOnBelt(static bag => bag.Colour != Bins.Green)!;
        controller.varno.Catch(heldBag);
        while (!OpenBin.IsFull())
        {
            if (FindBagOnBelt(static bag => bag.Colour == Bins.Green) is { } bag) controller.PutBagInBin(bag, OpenBin);
            play.Wait(.5f);
        }

        play.WaitUntil(() => controller.Level == 2).Wait(.25f);
        var bags = controller.bags.FindAll(static bag => bag.IsAttached);
        Assert.Contains(heldBag, bags);
        Assert.All(bags, static bag => Assert.InRange(bag.Transform.LocalScale.X, .1f, .9f));

        play.Wait(.5f);
        Assert.DoesNotContain(controller.bags, static bag => bag.IsAttached);

        SO_Bag? FindBagOnBelt(Predicate<SO_Bag> match) => controller.bags.Find(bag => bag.AttachPoint is BeltSlot && match(bag));
    }

    /// <summary>Asserts that every rubbish bag is accounted for: on a belt, held, moving or waiting off-screen.</summary>
    void AssertNoBagIsLost()
    {
        const int BagCount = 20;
        Assert.Equal(BagCount, controller.bags.Count);
        Assert.All(controller.bags, static bag =>
        {
            bool isMoving = bag.BeingThrown || bag.IsDragging || !bag.IsTouchable;
            Assert.True(!bag.InPlay || bag.IsAttached || isMoving, $"{bag.Name} is lost at {bag.Transform.Position}.");
        });
    }
}
