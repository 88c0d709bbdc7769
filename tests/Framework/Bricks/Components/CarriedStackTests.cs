using Mobbi.AttachPoints;
using Mobbi.Zelt.BrickBuilding;
using Mobbi;
using static Mobbi.Zelt.BrickBuilding.BrickBuildingController.AudioID;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class CarriedStackTests : BuildingAreaFixture
{
    [Fact]
    public void Dragged_piece_carries_the_pieces_on_top_and_leaves_those_below()
    {
        BuildComponentProp low = site.AddToBuilding("Low", FirstColumn, FirstRow);
        BuildComponentProp middle = site.AddToBuilding("Middle", FirstColumn, SecondRow);
        BuildComponentProp high = site.AddToBuilding("High", FirstColumn, ThirdRow);

        var finger = site.DragAndHold(middle, 1.2f, .5f);
        Assert.Equal("Plate Low", site.AnchoredNames);
        Assert.Equal("Middle High", site.LooseNames);
        Assert.Equal("High", BuildComponentTestScene.JoinNames(middle.ModuleBricks));
        Assert.Equal(middle.Transform.Position + Vector3.UnitY, high.Transform.Position);

        finger.MoveTo(FlatTestScene.PixelAt(1.5f, -1.4f), seconds: .2f).Wait(.3f).Lift();
        Assert.Equal("Plate Low Middle High", site.AnchoredNames);
        Assert.Equal("", site.LooseNames);
    }

    [Fact]
    public void Stack_still_belongs_to_the_building_after_a_small_drag()
    {
        var piece = site.AddToBuilding("Low", FourthColumn, FirstRow);
        site.AddToBuilding("High", FourthColumn, SecondRow);

        site.DragAndHold(piece, 1.55f, -1.8f).Lift();

        Assert.Equal("Plate Low High", site.AnchoredNames);
    }

    [Fact]
    public void Piece_that_is_put_on_top_of_a_moved_stack_is_carried_with_the_stack()
    {
        BuildComponentProp low = site.AddToBuilding("Low", FirstColumn, FirstRow);
        BuildComponentProp high = site.AddToBuilding("High", FirstColumn, SecondRow);
        var top = site.AddPiece("Top", 5, FloorY);
        Play.Wait(Time.FrameSeconds);
        site.DragAndRelease(low, 1.5f, -1.8f);

        site.DragAndRelease(top, 1.5f, .1f);
        Assert.Equal(new(1.5f, 0, 0), top.Transform.Position);
        Assert.Equal(low, high.ParentModuleBrick);

        var finger = site.DragAndHold(low, -1, 1);
        Assert.Equal("High Top", BuildComponentTestScene.JoinNames(low.ModuleBricks));

        finger.Lift();
    }

    [Fact]
    public void Stack_stays_complete_when_it_is_taken_out_of_a_hand()
    {
        BuildComponentProp low = site.AddToBuilding("Low", FirstColumn, FirstRow);
        BuildComponentProp high = site.AddToBuilding("High", FirstColumn, SecondRow);
        site.DragAndRelease(low, -5, 0);
        var hand = new SceneObject(name: "Hand").Add<AttachPoint>();
        hand.Transform.Position = new(4, 0, 0);
        low.Attachable!.AttachToPoint(hand);
        Play.Wait(.3f);
        site.DragAndRelease(low, 1.5f, -1.8f);

        Assert.Equal("Plate Low High", site.AnchoredNames);
        Assert.Equal("", site.LooseNames);
        Assert.Equal("High", BuildComponentTestScene.JoinNames(low.ModuleBricks));
        Assert.Equal(new(FourthColumn, SecondRow, 0), high.Transform.Position);
    }
}
