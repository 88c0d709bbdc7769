namespace Mobbi.RecycleAndGo.Tests;

public sealed class SortingTests
{
    readonly PlaySession play;
    readonly SO_SceneController hall;

    public SortingTests()
    {
        RecycleAndGoSet.Register();
        play = PlaySession.Open(PlaySet.EntrySceneFor("RecycleAndGo/Sorting")).Run(6);
        hall = SO_SceneController.Instance;
    }

    SO_Bin Open => hall.bins.Single(static bin => bin.IsWanted);

    [Fact]
    public void A_level_can_be_won_by_taps_alone()
    {
        for (int i = 0; i < 900 && !Open.IsFull(); i++)
        {
            var next = hall.figs.Find(static fig => fig is { IsIdle: true, Bag: { BeingThrown: false } })?.Bag
                ?? hall.bags.Find(bag => bag is { AttachPoint: BeltPlace } && bag.Colour == Open.colour
                    && MathF.Abs(bag.Transform.Position.X) < 4);
            if (next is not null) Tap(next);
            play.Run(.5f);
            Account();
        }
        Assert.True(Open.IsFull());
        play.RunUntil(() => hall.Level == 2).Run(8);
        Assert.Equal(2, hall.bins.Count(static bin => bin.IsWanted));
        Account();
    }

    [Fact]
    public void A_bag_that_belongs_elsewhere_goes_back_to_its_belt()
    {
        SO_Bag? wrong = null;
        play.RunUntil(() => (wrong = hall.bags.Find(bag => bag.AttachPoint is BeltPlace && bag.IsVisible
            && bag.Colour != Open.colour)) is not null).Run(2);
        var place = wrong!.AttachPoint;
        play.Drag(wrong.Name, Open.putInBinPoint.Transform.Position).Run(1);
        Assert.Equal(0, Open.Count);
        Assert.Same(place, wrong.AttachPoint);
    }

    [Fact]
    public void A_helper_who_is_let_go_over_a_bin_climbs_out()
    {
        var fig = hall.figs.Find(static fig => fig.IsIdle)!;
        play.Drag(fig.Name, Open.putInBinPoint.Transform.Position.Add(y: 1)).Run(8);
        Assert.True(MathF.Abs(fig.Transform.Position.X - Open.Transform.Position.X) > .95f);
    }

    [Fact]
    public void A_helper_who_falls_as_a_bag_arrives_comes_down_with_it()
    {
        play.RunUntil(() => hall.figs.Exists(static fig => fig.CanCatch)
            && hall.bags.Exists(static bag => bag is { AttachPoint: BeltPlace }));
        var (fig, bag) = (hall.figs.First(static fig => fig.CanCatch), hall.bags.First(static bag => bag is { AttachPoint: BeltPlace }));
        fig.Catch(bag);
        int finger = play.Press(fig.Name);
        play.Move(finger, play.TouchPointOf(fig.Name) + new Vector2(-200, 200), .25f).Release(finger).RunUntil(() => fig.Bag == bag).Run(1);
        Assert.Equal(fig.groundLevel, fig.Transform.Position.Y, .01f);
    }

    [Fact]
    public void A_finger_that_lifts_from_its_bag_does_not_keep_a_helper_out_of_the_picture()
    {
        play.RunUntil(() => hall.figs.Exists(static fig => fig is { IsIdle: true, Bag: not null }) || Toss());
        var fig = hall.figs.First(static fig => fig.Bag is not null);
        int finger = play.Press(fig.Bag!.Name);
        fig.WalkIn();
        play.Release(finger).RunUntil(() => fig.IsVisible && !fig.IsBusy, 12);

        bool Toss()
        {
            var bag = hall.bags.Find(static bag => bag.AttachPoint is BeltPlace);
            if (bag is not null) hall.figs.Find(static fig => fig.CanCatch)?.Catch(bag);
            return false;
        }
    }

    [Fact]
    public void A_bin_that_is_tapped_while_it_drops_in_still_lands()
    {
        var bin = Open;
        bin.Enter();
        play.Run(.2f);
        Assert.True(bin.body.LocalPosition.Y > 1);
        play.Tap("Green bin").Run(1);
        Assert.Equal(0, bin.body.LocalPosition.Y, .01f);
    }

    /// <summary>Each bag is in one place, and nothing is kept for a bag that is not on its way there.</summary>
    void Account()
    {
        Assert.Equal(20, hall.bags.Count);
        Assert.All(hall.bags, bag => Assert.True(!bag.InPlay || bag.IsAttached || bag.BeingThrown || bag.IsDragging || !bag.IsTouchable,
            $"{bag.Name} is lost at {bag.Transform.Position}."));
    }

    void Tap(SO_Bag bag) => play.Tap(bag.Name);
}
