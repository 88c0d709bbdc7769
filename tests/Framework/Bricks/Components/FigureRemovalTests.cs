using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Zelt.BrickBuilding;
using static Mobbi.Props.HoldPosition;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class FigureRemovalTests : BuildingFigureFixture
{
    [Fact]
    public void Permanent_figure_hops_down_when_the_building_is_cleared()
    {
        PutFiguresOnBuilding();

        site.Building.ClearBricks();
        Play.Wait(.4f);
        Assert.True(leo.Transform.Position.Y > FloorY + .1f);

        Play.Wait(1);
        Assert.Equal(new(FourthColumn, FloorY, 0), leo.Transform.Position);
        Assert.Equal("Leo", site.LooseNames);
        Assert.False(leo.IsSitting);
        Assert.Equal([LeosPiece], site.Building.permenentTottles);
    }

    [Fact]
    public void Other_figures_are_removed_with_the_building()
    {
        var (brick, tom) = PutFiguresOnBuilding();

        site.Building.ClearBricks();
        Play.Wait(1.4f);

        Assert.False(brick.IsAlive());
        Assert.False(tom.IsAlive());
        Assert.Equal("Plate", site.AnchoredNames);
    }

    [Fact]
    public void Figure_that_a_finger_holds_above_a_brick_is_not_removed_with_the_brick()
    {
        site.AddToBuilding("Brick", FourthColumn, FirstRow);
        var finger = site.DragAndHold(leo, 1.5f, -.9f);
        Play.Wait(.3f);
        Assert.True(leo.IsAttached);

        site.Building.ClearBricks();
        Play.Wait(1);
        Assert.True(leo.IsAlive());
        Assert.False(leo.IsAttached);
        Assert.True(leo.IsDragging);

        finger.Lift().Wait(2);
        Assert.Equal("Leo", site.LooseNames);
        Assert.Equal(-3, leo.Transform.Position.Y);
    }

    [Fact]
    public void Food_is_removed_after_the_last_bite()
    {
        const int Bites = 2;
        var cake = AddCake(Bites);
        cake.SetBaseAttachPoints([leo.Hand(LeftHand)]);
        Play.Wait(Time.FrameSeconds);

        var handPosition = leo.Hand(LeftHand).Transform.Position;
        site.DragAndHold(cake, handPosition.X, handPosition.Y).Wait(.3f).Lift();
        Assert.Equal(leo.Hand(LeftHand), cake.Object.Get<BaseProp>()!.AttachPoint);

        for (int i = 0; i < Bites; i++)
        {
            Assert.True(cake.IsAlive());
            Play.Tap("Leo").WaitUntil(() => leo.IsIdle);
        }
        Play.Wait(.1f);
        Assert.False(cake.IsAlive());
        Assert.Equal("Leo", site.LooseNames);
    }

    [Fact]
    public void Food_that_is_cleared_away_during_a_bite_leaves_an_empty_hand()
    {
        var cake = AddCake(bites: 3);
        Play.Wait(Time.FrameSeconds);
        leo.Hand(LeftHand).Attach(cake.Attachable!);
        Play.Tap("Leo").Wait(.2f);
        Assert.Equal("Eating", leo.StateName());

        cake.ClearBuildComponent();
        Assert.Equal("Idle", leo.StateName());
        Assert.False(leo.IsHoldingProp);
    }

    [Fact]
    public void Prop_in_the_hand_is_destroyed_with_the_figure()
    {
        var cake = AddCake(bites: 3);
        Play.Wait(Time.FrameSeconds);
        leo.Hand(LeftHand).Attach(cake.Attachable!);

        LeosPiece.DestroyBuildComponent();
        Play.Wait(Time.FrameSeconds);

        Assert.False(cake.IsAlive());
    }

    // Makes Leo a permanent figure. Puts him on a brick of the building, and another figure beside it.
    (BuildComponentProp Brick, BrickBuildingTottle Tom) PutFiguresOnBuilding()
    {
        site.Building.AddTottle(LeosPiece);
        var brick = site.AddToBuilding("Brick", FourthColumn, FirstRow);
        var tom = site.AddFigure("Tom", -5);
        Play.Wait(Time.FrameSeconds);
        site.DragAndRelease(leo, FourthColumn, SecondRow + .1f);
        site.DragAndRelease(tom, FirstColumn, FirstRow + .1f);
        Play.WaitUntil(() => leo.IsIdle && tom.IsIdle);
        Assert.Equal("Plate Brick Leo Tom", site.AnchoredNames);
        return (brick, tom);
    }

    BuildComponentProp AddCake(int bites)
    {
        var piece = site.AddPiece("Cake", 5, FloorY);
        piece.Object.Get<BrickBuildingProp>()!.holdPosition = LeftHand;
        piece.Object.Add<Food>(food => food.numBitesRequiredToConsume = bites);
        return piece;
    }
}
