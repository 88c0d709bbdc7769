using Mobbi;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class BrickBuildingTests
{
    [Fact]
    public void Reset_button_is_enabled_once_play_has_begun()
    {
        var yard = CreateYardWithResetButton();
        yard.Building.LooseBricks.Add(BrickTestScene.AddBrick("Brick", 4, FloorY));

        Assert.False(IsResetEnabled(yard));

        yard.Building.InvitationToPlayComplete = true;
        Assert.True(IsResetEnabled(yard));
    }

    [Fact]
    public void Reset_button_is_disabled_while_there_is_nothing_to_clear()
    {
        var yard = CreateYardWithResetButton();
        yard.Building.InvitationToPlayComplete = true;
        var brick = BrickTestScene.AddBrick("Brick", 4, FloorY);
        yard.Building.LooseBricks.Add(brick);
        Assert.True(IsResetEnabled(yard));

        brick.Object.DestroyNow();

        Assert.False(IsResetEnabled(yard));
        Assert.Empty(yard.LooseNames);
    }

    [Fact]
    public void Dragged_brick_does_not_snap_behind_a_menu()
    {
        var yard = CreateYardBelowMenu();
        var brick = BrickTestScene.AddBrick("Brick", -4, FloorY);

        yard.DragAndHold(brick, ThirdColumn, ThirdRow + 1.2f).Lift();

        Assert.False(brick.IsClicked);
    }

    [Fact]
    public void Dropped_bricks_do_not_land_behind_a_menu()
    {
        const int MoreThanFitBelowMenu = 12;
        var yard = CreateYardBelowMenu();
        yard.AddToBuilding("Higher", ThirdColumn, ThirdRow);

        Vector2 pixel = FlatTestScene.PixelAt(ThirdColumn, 3);
        for (int i = 0; i < MoreThanFitBelowMenu; i++)
        {
            BrickTestScene.AddBrick($"Drop {i}", ThirdColumn, ThirdRow).DropFromScreenPos(pixel.X, pixel.Y);
            yard.Play.Wait(.1f);
        }
        yard.Play.Wait(2);

        Assert.All(yard.Building.AnchoredKiroBricks, static brick => Assert.True(brick.Transform.Position.Y < 1.1f));
    }

    [Fact]
    public void Bricks_that_are_dropped_in_quick_succession_do_not_overlap()
    {
        var yard = new BrickTestScene(static building => building.catchesBricks = true);
        Vector2 pixel = FlatTestScene.PixelAt(.5f, 3);

        for (int i = 0; i < 9; i++)
        {
            BrickTestScene.AddBrick($"Brick {i}", ThirdColumn, ThirdRow, width: 1 + i % 2).DropFromScreenPos(pixel.X, pixel.Y);
            yard.Play.Wait(3 * Time.FrameSeconds);
        }
        yard.Play.Wait(2);

        Assert.Equal(10, yard.AnchoredNames.Count());
        Assert.All(yard.Building.AnchoredKiroBricks, brick =>
            Assert.False(yard.Building.OutlineCollidesAnchoredBricks(brick.OutlineWorld)));
    }

    [Theory]
    [InlineData(-5, -1)]
    [InlineData(5, 1)]
    public void Brick_that_is_dropped_beside_the_building_does_not_hang_over_its_edge(float dropX, float landingX)
    {
        var yard = new BrickTestScene(static building => building.catchesBricks = true);
        Vector2 pixel = FlatTestScene.PixelAt(dropX, 3);
        var brick = BrickTestScene.AddBrick("Brick", ThirdColumn, ThirdRow, width: 2);

        brick.DropFromScreenPos(pixel.X, pixel.Y);
        yard.Play.Wait(2);

        Assert.Equal(landingX, brick.Transform.Position.X, .01f);
    }

    [Fact]
    public void Slightly_random_outlines_of_identical_bricks_always_collide()
    {
        const int RandomComparisons = 10_000;
        var side = BrickTestScene.AddOutline(new(name: "Brick"), width: 1.6f);
        for (int i = 0; i < RandomComparisons; i++)
            Assert.True(GeometryClasses.DoOutlinesCollide(CreateOutline(), CreateOutline()));

        Vector2[] CreateOutline() => CollisionOutline.Around(side).GetCornersAt(position: default);
    }

    [Fact]
    public void Instance_is_cleared_only_when_the_current_building_is_destroyed()
    {
        var first = new BrickTestScene().Building;
        var second = new SceneObject(name: "Second").Add<BrickBuilding>();
        first.Object.DestroyNow();
        Assert.Same(second, BrickBuilding.Instance);
        second.Object.DestroyNow();
        Assert.Null(BrickBuilding.Instance);
    }

    static BrickTestScene CreateYardWithResetButton() => new(static building =>
    {
        building.InvitationToPlayComplete = false;
        building.resetButton = new SceneObject(name: "Reset").Add<UiButton>();
    });

    static bool IsResetEnabled(BrickTestScene yard)
    {
        yard.Building.UpdateResetButtonState();
        return yard.Building.resetButton!.IsInteractable;
    }

    // Creates a building with two bricks on top of each other. A menu covers the screen above a height of 1.6 units.
    static BrickTestScene CreateYardBelowMenu()
    {
        var yard = new BrickTestScene(static building => building.catchesBricks = true);
        var screen = new SceneObject(name: "Screen").Add<UiRoot>().Rect;
        yard.Building.menus.Add(screen.AddChild("Menu", new(1280, 200), default, new(.5f, 1)));
        yard.AddToBuilding("Low", ThirdColumn, FirstRow);
        yard.AddToBuilding("High", ThirdColumn, SecondRow);
        return yard;
    }
}
