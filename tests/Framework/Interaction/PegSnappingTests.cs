using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class PegSnappingTests : TeddyTestBase
{
    [Fact]
    public void Item_snaps_to_a_peg_and_is_assigned_to_it_before_the_drag_ends()
    {
        var peg = AddPeg("a", 3, y: -.25f);
        peg.onItemAssign += sceneObject => teddy.events.Add($"a has {sceneObject.Name}");

        var finger = Drag(2.5f);
        Assert.Equal("begin, on a", teddy.TakeEvents());
        Assert.Equal(new(3, .25f, 0), teddy.Transform.Position);
        Assert.Same(teddy, peg.AttachedItem);
        Assert.Same(peg, teddy.SnapHole!.AttachedPeg);

        finger.Lift();
        Assert.Equal("a has Teddy, end", teddy.TakeEvents());
    }

    [Fact]
    public void Item_reports_leaving_a_peg_only_if_it_does_not_snap_to_another_one()
    {
        BaseSnapPeg pegA = AddPeg("a", 2, y: -.5f);
        BaseSnapPeg pegB = AddPeg("b", 3, y: -.5f);

        var finger = Drag(2, 3);
        Assert.Equal("begin, on a, on b", teddy.TakeEvents());
        Assert.Null(pegA.AttachedItem);

        finger.MoveTo(PixelAt(5), seconds: 0).Wait(.1f);
        Assert.Equal("off b", teddy.TakeEvents());
        Assert.Null(pegB.AttachedItem);
        Assert.Null(teddy.SnapHole!.AttachedPeg);

        finger.MoveTo(PixelAt(2), seconds: 0).Wait(.1f).Lift();
        // This drag begins on the peg.
        finger = play.Touch(PixelAt(2));
        finger.MoveTo(PixelAt(4), seconds: 0).Wait(.1f).Lift();
        Assert.Equal("on a, end, begin, off a, end", teddy.TakeEvents());
    }

    [Fact]
    public void Item_that_is_released_over_a_peg_snaps_to_it_although_its_hole_is_too_far_away()
    {
        var peg = AddPeg("a", 2, y: .4f);
        var finger = Drag(2);
        Assert.Equal("begin", teddy.TakeEvents());
        finger.Lift();
        Assert.Equal("on a, end", teddy.TakeEvents());
        Assert.Same(teddy, peg.AttachedItem);
    }

    [Fact]
    public void Item_snaps_to_a_peg_even_if_it_is_released_as_soon_as_it_is_close()
    {
        AddPeg("a", 2, y: -.25f);
        play.Touch(PixelAt(0)).MoveTo(PixelAt(.9f), seconds: 0).MoveTo(PixelAt(2), seconds: 0).Lift();
        Assert.Equal("begin, on a, end", teddy.TakeEvents());
    }

    [Fact]
    public void Item_snaps_to_the_nearest_free_peg_and_to_the_first_of_two_at_the_same_distance()
    {
        BaseSnapPeg unavailablePeg = AddPeg("near", 2, y: -.5f);
        BaseSnapPeg takenPeg = AddPeg("taken", 2.1f, y: -.5f);
        BaseSnapPeg rightPeg = AddPeg("right", 2.2f, y: -.5f);
        BaseSnapPeg leftPeg = AddPeg("left", 1.8f, y: -.5f);
        unavailablePeg.SetAvailable(false);

        takenPeg.Attach(TestTeddy.CreateTeddy(4));
        Drag(2);
        Assert.Same(rightPeg, teddy.SnapHole!.AttachedPeg);

        teddy.Item.RemoveSnapPegs([rightPeg, leftPeg]);
        play.Wait(.1f);
        Assert.Equal("begin, on right, off right", teddy.TakeEvents());
        const float SnapPixels = 61.2f;
        Assert.Equal(SnapPixels * SnapPixels, teddy.Item.SnappingDistance);
        Assert.Equal(2, teddy.Item.snapPegs.Count);
    }
}
