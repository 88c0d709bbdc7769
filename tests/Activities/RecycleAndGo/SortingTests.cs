namespace Mobbi.RecycleAndGo.Tests;

public sealed class SortingTests
{
    readonly PlaySession play;
    readonly SO_SceneController hall;

    public SortingTests()
    {
        RecycleAndGoSet.Register();
        play = PlaySession.Open(PlaySet.GetEntryScene("RecycleAndGo/Sorting")).Wait(6);
        hall = SO_SceneController.Instance;
    }

    SO_Bin Open => hall.bins.Single(static bin => bin.IsWanted);

    [Fact]
    public void A_level_can_be_won_by_taps_alone()
    {
        for (int i = 0; i < 900 && !Open.IsFull(); i++)
        {
            var next = hall.figs.Find(static figure => figure is { IsIdle: true, Bag: { BeingThrown: false } })?.Bag
                ?? hall.bags.Find(bag => bag is { AttachPoint: BeltSlot } && bag.Colour == Open.colour
                    && MathF.Abs(bag.Transform.Position.X) < 4);
            if (next is not null) Tap(next);
            play.Wait(.5f);
            AssertNoBagIsLost();
        }
        Assert.True(Open.IsFull());
        play.WaitUntil(() => hall.Level == 2).Wait(8);
        Assert.Equal(2, hall.bins.Count(static bin => bin.IsWanted));
        AssertNoBagIsLost();
    }

    [Fact]
    public void A_bag_dropped_into_the_wrong_bin_returns_to_its_belt()
    {
        play.WaitUntil(() => FindWrongBag() is not null);
        var wrong = FindWrongBag()!;
        play.Wait(2);
        var attachPoint = wrong.AttachPoint;
        play.Drag(wrong.Name, Open.putInBinPoint.Transform.Position).Wait(1);
        Assert.Equal(0, Open.Count);
        Assert.Same(attachPoint, wrong.AttachPoint);

        SO_Bag? FindWrongBag() =>
            hall.bags.Find(bag => bag.AttachPoint is BeltSlot && bag.IsVisible && bag.Colour != Open.colour);
    }

    [Fact]
    public void A_helper_dropped_into_a_bin_climbs_out()
    {
        var figure = hall.figs.Find(static figure => figure.IsIdle)!;
        play.Drag(figure.Name, Open.putInBinPoint.Transform.Position.Add(y: 1)).Wait(8);
        Assert.True(MathF.Abs(figure.Transform.Position.X - Open.Transform.Position.X) > .95f);
    }

    [Fact]
    public void A_helper_who_falls_while_a_bag_arrives_lands_with_the_bag()
    {
        play.WaitUntil(() => hall.figs.Exists(static figure => figure.CanCatch)
            && hall.bags.Exists(static bag => bag is { AttachPoint: BeltSlot }));
        var figure = hall.figs.First(static figure => figure.CanCatch);
        var bag = hall.bags.First(static bag => bag is { AttachPoint: BeltSlot });
        figure.Catch(bag);
        int pointerId = play.Press(figure.Name);
        play.Move(pointerId, play.GetTouchPoint(figure.Name) + new Vector2(-200, 200), seconds: .25f).Release(pointerId)
            .WaitUntil(() => figure.Bag == bag).Wait(1);
        Assert.Equal(figure.groundLevel, figure.Transform.Position.Y, .01f);
    }

    [Fact]
    public void Releasing_the_bag_of_a_helper_does_not_keep_the_helper_off_the_screen()
    {
        play.WaitUntil(() => hall.figs.Exists(static figure => figure is { IsIdle: true, Bag: not null }) || Toss());
        var figure = hall.figs.First(static figure => figure.Bag is not null);
        int pointerId = play.Press(figure.Bag!.Name);
        figure.WalkIn();
        play.Release(pointerId).WaitUntil(() => figure.IsVisible && !figure.IsBusy, atMost: 12);

        bool Toss()
        {
            var bag = hall.bags.Find(static bag => bag.AttachPoint is BeltSlot);
            if (bag is not null) hall.figs.Find(static figure => figure.CanCatch)?.Catch(bag);
            return false;
        }
    }

    [Fact]
    public void A_bin_tapped_while_it_drops_in_still_lands()
    {
        var bin = Open;
        bin.Enter();
        play.Wait(.2f);
        Assert.True(bin.body.LocalPosition.Y > 1);
        play.Tap("Green bin").Wait(1);
        Assert.Equal(0, bin.body.LocalPosition.Y, .01f);
    }

    /// <summary>Asserts that all bags are on a belt, held, moving or waiting off the screen.</summary>
    void AssertNoBagIsLost()
    {
        Assert.Equal(20, hall.bags.Count);
        Assert.All(hall.bags, bag => Assert.True(!bag.InPlay || bag.IsAttached || bag.BeingThrown || bag.IsDragging || !bag.IsTouchable,
            $"{bag.Name} is lost at {bag.Transform.Position}."));
    }

    void Tap(SO_Bag bag) => play.Tap(bag.Name);
}
