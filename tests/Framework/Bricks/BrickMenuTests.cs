using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

/// <summary>
/// Tests for the brick menu, a scrolling menu along the top edge of the screen with buttons that dispense bricks. It is 200 pixels high.
/// </summary>
public sealed class BrickMenuTests : BrickMenuFixture
{
    [Fact]
    public void No_brick_can_be_dragged_out_while_another_finger_scrolls_the_menu()
    {
        Play.Touch(GetButtonPixel(1100)).MoveTo(GetButtonPixel(1060), seconds: .1f);
        DragOutOfMenu();

        Assert.Empty(FindBricks("Red"));
    }

    [Fact]
    public void Drag_out_of_the_menu_continues_as_the_drag_of_a_new_brick()
    {
        var finger = DragOutOfMenu();
        var newBrick = Assert.Single(FindBricks("Red"));
        Assert.True(newBrick.IsDragged);
        Assert.False(strip.IsDragged);

        finger.MoveTo(PixelAt(2, 1), seconds: .2f);
        Assert.Equal(new(2, 1, 0), newBrick.Transform.Position);
    }

    [Fact]
    public void New_brick_and_a_carried_one_follow_only_their_own_fingers()
    {
        var (carriedBrick, carryingFinger) = CarryBrick();
        var menuFinger = DragOutOfMenu();

        carryingFinger.MoveTo(PixelAt(5, 1), seconds: .2f);
        menuFinger.MoveTo(PixelAt(2, 1), seconds: .2f);

        Assert.Equal(new(2, 1, 0), Assert.Single(FindBricks("Red")).Transform.Position);
        Assert.Equal(5, carriedBrick.Transform.Position.X, 1e-3f);
    }

    [Fact]
    public void New_brick_snaps_to_the_building_while_another_finger_carries_one()
    {
        var (carriedBrick, carryingFinger) = CarryBrick();

        DragOutOfMenu().MoveTo(PixelAt(ThirdColumn, FirstRow + .1f), seconds: .3f).Wait(.5f).Lift();
        Assert.Equal(["Base", "Red"], yard.AnchoredNames);
        Assert.True(carriedBrick.IsDragged);

        carryingFinger.Lift();
        Assert.Equal(["Other"], yard.LooseNames);
    }

    [Fact]
    public void End_of_a_drag_does_not_count_as_a_click_on_the_button()
    {
        DragOutOfMenu().MoveTo(PixelAt(ThirdColumn, FirstRow + .1f), seconds: .3f).Wait(.5f).Lift().Wait(.1f);

        Assert.Equal(new(ThirdColumn, FirstRow, 0), Assert.Single(FindBricks("Red")).Transform.Position);
    }

    [Theory]
    // Drag directions: straight down, and diagonally.
    [InlineData(5, -60)]
    [InlineData(-130, -130)]
    public void Drag_out_of_the_menu_pulls_a_brick_out(float x, float y)
    {
        var finger = DragFromButton(x, y);
        Assert.Single(FindBricks("Red"));
        Assert.False(strip.IsDragged);

        finger.Lift().Wait(.1f);
        Assert.Single(FindBricks("Red"));
        Assert.False(strip.IsDragged);
    }

    [Theory]
    // Drag directions: along the menu, and diagonally.
    [InlineData(-60, 5)]
    [InlineData(-60, -60)]
    public void Drag_inside_the_menu_scrolls_it(float x, float y)
    {
        var finger = DragFromButton(x, y);
        Assert.Empty(FindBricks("Red"));
        Assert.True(strip.IsDragged);

        finger.Lift().Wait(.1f);
        Assert.Empty(FindBricks("Red"));
        Assert.False(strip.IsDragged);
    }

    [Theory]
    [InlineData(200)]
    [InlineData(-200)]
    public void Swipe_across_a_menu_that_almost_fits_pulls_no_brick_out(float x)
    {
        strip.Content!.Size = strip.Viewport.Size + new Vector2(60, 0);

        DragFromButton(x, 0);

        Assert.Empty(FindBricks("Red"));
    }

    [Fact]
    public void Swipe_pulls_no_brick_out_of_a_menu_that_is_hardly_wider_than_the_screen()
    {
        strip.Content!.Size = new(1340, strip.Content.Height);

        DragFromButton(-250, 5).MoveTo(RedButton + new Vector2(250, 5), seconds: .2f);

        Assert.Empty(FindBricks("Red"));
    }

    [Fact]
    public void Tap_drops_a_brick()
    {
        Play.Tap(RedButton);

        var brick = Assert.Single(FindBricks("Red"));
        Assert.Equal(-2.6f, brick.Transform.Position.X, .01f);
        Assert.Contains("Red", yard.LooseNames);
    }

    [Fact]
    public void Tap_drops_a_brick_even_if_the_finger_slips()
    {
        DragFromButton(-20, -30).Lift().Wait(.1f);

        Assert.Single(FindBricks("Red"));
        Assert.False(strip.IsDragged);
    }

    [Fact]
    public void Tapped_button_is_disabled_until_it_has_grown_again()
    {
        Play.Tap(RedButton);
        Assert.True(button.Transform.LocalScale.X < .9f);

        Play.Tap(RedButton).Wait(.3f);
        Assert.Single(FindBricks("Red"));
        Assert.Equal(Vector3.One, button.Transform.LocalScale);

        Play.Tap(RedButton);
        Assert.Equal(2, FindBricks("Red").Length);
    }

    [Fact]
    public void Button_that_was_deactivated_after_a_tap_supplies_bricks_again()
    {
        Play.Tap(RedButton);

        button.Object.IsActive = false;
        button.Object.IsActive = true;
        Play.Tap(RedButton);

        Assert.Equal(2, FindBricks("Red").Length);
    }

    TestFinger DragFromButton(float x, float y) => Play.Touch(RedButton).MoveTo(RedButton + new Vector2(x, y), seconds: .1f);

    (KiroBrick Brick, TestFinger Finger) CarryBrick()
    {
        var brick = BrickTestScene.AddBrick("Other", 4, FloorY);
        return (brick, yard.DragAndHold(brick, 4, 0));
    }
}
