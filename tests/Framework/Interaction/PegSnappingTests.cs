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
        Assert.Equal("begin, on a", TakeEvents());
        Assert.Equal(new(3, .25f, 0), teddy.Transform.Position);
        Assert.Same(teddy, peg.AttachedItem);
        Assert.Same(peg, teddy.SnapHole!.AttachedPeg);

        finger.Lift();
        Assert.Equal("a has Teddy, end", TakeEvents());
    }

    [Fact]
    public void Item_that_changes_pegs_reports_only_the_new_one()
    {
        BaseSnapPeg pegA = AddPeg("a", 2, y: -.5f);
        AddPeg("b", 3, y: -.5f);

        Drag(2, 3);

        Assert.Equal("begin, on a, on b", TakeEvents());
        Assert.Null(pegA.AttachedItem);
    }

    [Fact]
    public void Item_that_leaves_its_peg_reports_it()
    {
        var peg = AddPeg("a", 2, y: -.5f);

        Drag(2, 5);

        Assert.Equal("begin, on a, off a", TakeEvents());
        Assert.Null(peg.AttachedItem);
        Assert.Null(teddy.SnapHole!.AttachedPeg);
    }

    [Fact]
    public void Item_that_is_picked_up_from_a_peg_reports_leaving_it()
    {
        AddPeg("a", 2, y: -.5f);
        Drag(2).Lift();
        Assert.Equal("begin, on a, end", TakeEvents());

        play.Touch(PixelAt(2)).MoveTo(PixelAt(4), seconds: 0).Wait(.1f).Lift();

        Assert.Equal("begin, off a, end", TakeEvents());
    }

    [Fact]
    public void Item_returns_to_a_peg_that_it_has_left_in_the_same_drag()
    {
        AddPeg("a", 2, y: -.5f);
        AddPeg("b", 3, y: -.5f);

        Drag(2, 3, 5, 2).Lift();

        Assert.Equal("begin, on a, on b, off b, on a, end", TakeEvents());
    }

    [Fact]
    public void Item_that_is_released_over_a_peg_snaps_to_it_although_its_hole_is_too_far_away()
    {
        var peg = AddPeg("a", 2, y: .4f);
        var finger = Drag(2);
        Assert.Equal("begin", TakeEvents());
        finger.Lift();
        Assert.Equal("on a, end", TakeEvents());
        Assert.Same(teddy, peg.AttachedItem);
    }

    [Fact]
    public void Item_snaps_to_a_peg_even_if_it_is_released_as_soon_as_it_is_close()
    {
        AddPeg("a", 2, y: -.25f);
        play.Touch(PixelAt(0)).MoveTo(PixelAt(.9f), seconds: 0).MoveTo(PixelAt(2), seconds: 0).Lift();
        Assert.Equal("begin, on a, end", TakeEvents());
    }

    [Fact]
    public void Item_snaps_to_the_nearest_free_peg()
    {
        AddPeg("unavailable", 2, y: -.5f).SetAvailable(false);
        AddPeg("taken", 2.1f, y: -.5f).Attach(TestTeddy.CreateTeddy(4));
        AddPeg("far", 2.3f, y: -.5f);
        AddPeg("near", 1.8f, y: -.5f);

        Drag(2);

        Assert.Equal("begin, on near", TakeEvents());
    }

    [Fact]
    public void Item_snaps_to_the_first_of_two_pegs_at_the_same_distance()
    {
        var rightPeg = AddPeg("right", 2.2f, y: -.5f);
        AddPeg("left", 1.8f, y: -.5f);

        Drag(2);

        Assert.Same(rightPeg, teddy.SnapHole!.AttachedPeg);
    }

    [Fact]
    public void Item_leaves_a_peg_that_is_removed()
    {
        var rightPeg = AddPeg("right", 2.2f, y: -.5f);
        var leftPeg = AddPeg("left", 1.8f, y: -.5f);
        var otherPeg = AddPeg("other", 5);
        Drag(2);
        TakeEvents();

        teddy.Item.RemoveSnapPegs([rightPeg, leftPeg]);
        play.Wait(.1f);

        Assert.Equal("off right", TakeEvents());
        Assert.Equal([otherPeg], teddy.Item.snapPegs);
    }

    [Fact]
    public void Snapping_distance_is_measured_in_pixels()
    {
        const float SnapPixels = 61.2f;

        Drag(2);

        Assert.Equal(SnapPixels * SnapPixels, teddy.Item.SnappingDistance);
    }
}
