using Mobbi.UI;
using Mobbi.Zelt.BrickBuilding;
using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>
/// Tests for the cloud dispenser, a menu along the top edge of the screen with two slots that dispense bricks. It is 200 pixels high.
/// </summary>
public sealed class CloudDispenserTests : CloudDispenserFixture
{
    [Fact]
    public void Piece_appears_when_the_finger_leaves_the_cloud()
    {
        var finger = Play.Touch(redSlotPixel).MoveTo(redSlotPixel - new Vector2(0, 40), seconds: .1f);
        Assert.Empty(FindPieces("Red"));

        finger.MoveTo(redSlotPixel - new Vector2(0, 100), seconds: .1f);
        Assert.True(Assert.Single(FindPieces("Red")).IsDragging);
        Assert.False(cloud.scrollRect!.IsDragged);
    }

    [Fact]
    public void New_piece_follows_the_finger_and_snaps_to_the_building()
    {
        var finger = Play.Touch(redSlotPixel).MoveTo(redSlotPixel - new Vector2(0, 100), seconds: .2f);
        var piece = Assert.Single(FindPieces("Red"));

        finger.MoveTo(PixelAt(2, 1), seconds: .2f);
        Assert.Equal(0, Vector3.Distance(new(2, 1, 0), piece.Transform.Position), .02f);

        finger.MoveTo(PixelAt(ThirdColumn, FirstRow + .1f), seconds: .3f).Wait(.3f).Lift().Wait(.1f);
        Assert.Equal("Plate Red", site.AnchoredNames);
        // The end of the drag does not count as a click on the slot.
        Assert.Empty(FindPieces("Green"));
    }

    [Fact]
    public void Piece_can_be_dragged_out_while_another_finger_carries_one()
    {
        var carriedPiece = site.AddPiece("Old", 4, FloorY);
        Play.Wait(Time.FrameSeconds);
        var carryingFinger = site.DragAndHold(carriedPiece, 4, 0);

        var finger = Play.Touch(redSlotPixel).MoveTo(redSlotPixel - new Vector2(0, 100), seconds: .2f);
        Assert.Equal("Old Red", site.LooseNames);

        carryingFinger.MoveTo(PixelAt(5, 1.5f), seconds: .2f);
        finger.MoveTo(PixelAt(.5f, -1.9f), seconds: .3f).Wait(.3f).Lift();
        Assert.Equal("Old", site.LooseNames);
        Assert.True(carriedPiece.IsDragging);
        Assert.Equal(5, carriedPiece.Transform.Position.X, .02f);
    }

    [Fact]
    public void Drag_out_of_the_cloud_pulls_a_piece_out()
    {
        var finger = DragFromSlot(5, -60);

        AssertPulledOut(finger);
    }

    [Fact]
    public void Finger_that_has_left_the_slot_before_the_drag_is_recognised_pulls_a_piece_out()
    {
        var finger = DragFromSlot(0, -90, seconds: 0);

        AssertPulledOut(finger);
    }

    [Fact]
    public void Finger_that_leaves_the_cloud_after_scrolling_it_pulls_a_piece_out()
    {
        var finger = DragFromSlot(-65, -55);
        Assert.True(cloud.scrollRect!.IsDragged);

        finger.MoveTo(PixelAt(3, 0), seconds: .3f);

        AssertPulledOut(finger);
    }

    [Theory]
    // Drag directions: along the cloud, diagonally, and upwards.
    [InlineData(-60, 5)]
    [InlineData(-65, -55)]
    [InlineData(0, 60)]
    public void Drag_in_another_direction_scrolls_the_cloud(float x, float y)
    {
        var finger = DragFromSlot(x, y);
        Assert.Empty(FindPieces("Red"));
        Assert.True(cloud.scrollRect!.IsDragged);

        finger.Lift();
        Assert.False(cloud.scrollRect.IsDragged);
        Assert.Equal("cancel, reset", sceneState.TakeEvents());
    }

    [Fact]
    public void Tap_drops_the_next_piece()
    {
        foreach (string name in new[] { "Red", "Green", "Blue", "Red" })
        {
            Play.Tap(redSlotPixel);
            var piece = FindPieces(name)[^1];
            Assert.Equal(0, piece.Transform.Position.Z, 1e-3f);
            Assert.True(Sound.IsPlaying("sfx_rem_mobbi_item_appear", piece.Transform));
            Assert.Equal(site.Building, piece.BuildingController);

            Play.Wait(.6f);
            Assert.True(piece.Transform.Position.Y < 2);
        }

        Assert.Same(pictures[1], colourSlot.Image!.Texture);
        Assert.Equal(1, colourSlot.Transform.LocalScale.X, 1e-5f);
    }

    [Fact]
    public void Tap_drops_a_piece_even_if_the_finger_slips()
    {
        DragFromSlot(10, 10).Lift().Wait(.1f);

        Assert.Single(FindPieces("Red"));
    }

    [Fact]
    public void Piece_can_appear_at_another_depth()
    {
        colourSlot.spawnZ = -1;
        colourSlot.shouldOverrideSpawnPosition = true;

        Play.Tap(redSlotPixel);

        Assert.Equal(-1, Assert.Single(FindPieces("Red")).Transform.Position.Z, 1e-3f);
    }

    [Fact]
    public void Piece_that_is_spawned_by_code_follows_no_finger_and_raises_no_event()
    {
        colourSlot.OnItemSpawned += _ => Assert.Fail("The event was raised.");

        var piece = colourSlot.SpawnBrick(new(3, 1, 0));

        Assert.Equal("Red", piece.Name);
        Assert.Equal(new(3, 1, 0), piece.Position);
        Assert.Equal(site.Building, piece.Get<BuildComponent>()!.BuildingController);
    }

    // Drags from the red slot in two steps, so that the drag continues after it has been recognised.
    TestFinger DragFromSlot(float x, float y, float seconds = .1f)
    {
        Vector2 offset = new(x, y);
        return Play.Touch(redSlotPixel).MoveTo(redSlotPixel + offset, seconds).MoveTo(redSlotPixel + 1.7f * offset, seconds);
    }

    void AssertPulledOut(TestFinger finger)
    {
        Assert.Single(FindPieces("Red"));
        Assert.False(cloud.scrollRect!.IsDragged);

        finger.Lift();
        Assert.False(cloud.scrollRect.IsDragged);
        Assert.Equal("cancel, reset, reset", sceneState.TakeEvents());
    }
}
