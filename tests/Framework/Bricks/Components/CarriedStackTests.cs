using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Zelt.BrickBuilding;
using static Mobbi.Zelt.BrickBuilding.BrickBuildingController.AudioID;

namespace Toybox.Framework.Tests;

public sealed class CarriedStackTests : BuildingAreaFixture
{
    [Fact]
    public void Dragged_piece_carries_the_pieces_on_top_and_leaves_those_below()
    {
        BuildComponentProp low = site.AddToBuilding("Low", -1.5f, -2);
        BuildComponentProp middle = site.AddToBuilding("Middle", -1.5f, -1);
        BuildComponentProp high = site.AddToBuilding("High", -1.5f, 0);

        var finger = site.DragAndHold(middle, 1.2f, .5f);
        Assert.Equal("Plate Low", site.AnchoredNames);
        Assert.Equal("Middle High", site.LooseNames);
        Assert.Equal("High", BuildComponentTestScene.Names(middle.ModuleBricks));
        Assert.Equal(middle.Transform.Position + Vector3.UnitY, high.Transform.Position);

        finger.MoveTo(FlatTestScene.PixelAt(1.5f, -1.4f), seconds: .2f).Wait(.3f).Lift();
        Assert.Equal("Plate Low Middle High", site.AnchoredNames);
        Assert.Equal("", site.LooseNames);

        // After a small drag, the stack still belongs to the building, and other pieces can be put on top.
        finger = site.DragAndHold(middle, 1.55f, -1.8f);
        finger.Lift();
        Assert.Equal("Plate Low Middle High", site.AnchoredNames);

        site.DragAndRelease(low, 1.5f, .1f);
        Assert.Equal(new(1.5f, 0, 0), low.Transform.Position);
        Assert.Equal(middle, high.ParentModuleBrick);

        finger = site.DragAndHold(middle, -1, 1);
        Assert.Equal("High Low", BuildComponentTestScene.Names(middle.ModuleBricks));

        finger.Lift();
    }

    [Fact]
    public void Stack_stays_complete_when_it_is_taken_out_of_a_hand()
    {
        BuildComponentProp low = site.AddToBuilding("Low", -1.5f, -2);
        BuildComponentProp high = site.AddToBuilding("High", -1.5f, -1);
        site.DragAndRelease(low, -5, 0);
        var hand = new SceneObject(name: "Hand").Add<AttachPoint>();
        hand.Transform.Position = new(4, 0, 0);
        low.Attachable!.AttachToPoint(hand);
        site.DragAndRelease(low, 1.5f, -1.8f);

        Assert.Equal("Plate Low High", site.AnchoredNames);
        Assert.Equal("", site.LooseNames);
        Assert.Equal("High", BuildComponentTestScene.Names(low.ModuleBricks));
        Assert.Equal(new(1.5f, -1, 0), high.Transform.Position);
    }
}
