using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife.Tests;

/// <summary>Tests for the bricks of the bird house, and for the tray that contains them.</summary>
public sealed class BrickTrayTests : BirdHouseTest
{
    [Fact]
    public void A_brick_pressed_through_the_floor_comes_up_again()
    {
        var brick = scene.invitationToPlayBrick.SpawnBrick(default);

        brick.Position = new(6, -1, 3);
        play.Wait(1);

        Assert.InRange(brick.Position.Y, -.1f, 2);
    }

    [Fact]
    public void Tapping_the_tray_drops_a_brick()
    {
        int looseBrickCount = Building.LooseBricks.Count;

        play.Tap("Slot 2").Wait(3);

        Assert.Equal(looseBrickCount + 1, Building.LooseBricks.Count);
        // The new brick may have landed on the egg.
        Assert.All(Building.LooseBricks, static component => Assert.True(component.Transform.Position.Y < 2));
    }

    [Theory]
    [InlineData(321, 652, 791, 217)]
    [InlineData(371, 652, 806, 224)]
    [InlineData(387, 701, 768, 200)]
    public void A_brick_is_dragged_out_of_the_tray_in_any_direction(int x, int y, int toX, int toY)
    {
        Transform? brick = null;
        scene.invitationToPlayBrick.OnItemSpawned += item => brick = item;

        play.Touch(new Vector2(x, y)).MoveTo(new Vector2(toX, toY), seconds: .5f);

        Assert.NotNull(brick);
        Assert.Same(brick.Object, Pointers.Fingers[0].Dragged);
    }

    [Fact]
    public void The_arrow_that_opens_the_tray_again_is_on_the_screen()
    {
        play.Tap("Tray close button").Wait(2);

        var arrow = scene.brickBuildingDispenserController.arrowImage.Require<UiRect>();
        Span<Vector3> corners = stackalloc Vector3[4];
        arrow.GetCorners(corners);
        Assert.InRange(arrow.Root!.Camera!.ToViewport(Vector3.Lerp(corners[0], corners[2], .5f)).Y, 0, .98f);
    }

    [Fact]
    public void Nothing_is_placed_so_high_that_the_tray_covers_it()
    {
        for (int i = 0; i < 8; i++) AddBrickOnTop();

        var tray = Building.menus[0];
        Assert.False(tray.Contains(PixelOf(TopBrick.Transform.Position.Add(y: .5f))));
    }
}
