using Mobbi;

namespace Toybox.Framework.Tests;

public sealed class BrickBuildingTests
{
    static BaseSnapPeg AddSeat(KiroBrick brick)
    {
        var seat = brick.Object.AddChild("Seat", new(0, 1.03f, 0)).Add<BaseSnapPeg>();
        brick.snapPegsForHuman = [seat];
        return seat;
    }

    static HumanBrick AddPerson(string name, float x, float y, BaseSnapPeg? seat = null)
    {
        var sceneObject = new SceneObject(name);
        sceneObject.Transform.Position = new(x, y, 0);
        return sceneObject.Add<HumanBrick>(person =>
        {
            person.PolygonCollider2d = BrickTestScene.AddOutline(sceneObject, width: .8f);
            person.SnapHole = sceneObject.AddChild("Hole").Add<BaseSnapHole>();
            seat?.Attach(person);
        });
    }

    [Fact]
    public void Reset_button_is_enabled_once_play_has_begun_and_there_is_something_to_clear()
    {
        var yard = new BrickTestScene(building =>
        {
            building.InvitationToPlayComplete = false;
            building.resetButton = new SceneObject(name: "Reset").Add<UiButton>();
        });
        var reset = yard.Building.resetButton!;
        var brick = BrickTestScene.AddBrick("Brick", 4, -3);
        yard.Building.LooseBricks.Add(brick);

        yard.Building.UpdateResetButtonState();
        Assert.False(reset.IsInteractable);

        yard.Building.InvitationToPlayComplete = true;
        yard.Building.UpdateResetButtonState();
        Assert.True(reset.IsInteractable);

        brick.Object.DestroyNow();
        yard.Building.UpdateResetButtonState();
        Assert.False(reset.IsInteractable);
        Assert.Empty(yard.LooseNames);
    }

    [Fact]
    public void Seat_is_available_while_it_is_neither_covered_nor_taken()
    {
        var yard = new BrickTestScene(building => building.humanBricks = [AddPerson("Ann", -5, -3)]);
        var person = (HumanBrick)yard.Building.humanBricks[0];
        var brick = BrickTestScene.AddBrick("Brick", .5f, -2);
        var seat = AddSeat(brick);

        yard.Play.Wait(Time.FrameSeconds);
        brick.BrickInvitationLocked(brick);
        Assert.Equal([seat], yard.Building.SnapPegsForHuman);
        Assert.True(seat.IsAvailable);

        var above = yard.AddToBuilding("Above", .5f, -1);
        Assert.False(seat.IsAvailable);

        yard.Building.ReleaseBrick(above);
        Assert.True(seat.IsAvailable);

        person.Transform.Position = seat.Transform.Position;
        person.UpdateWorldOutline();
        yard.Building.AnchorBrick(person);
        Assert.False(seat.IsAvailable);

        yard.Building.ReleaseBrick(person);
        Assert.True(seat.IsAvailable);

        yard.Building.ReleaseBrick(brick);
        Assert.Empty(yard.Building.SnapPegsForHuman);
    }

    [Fact]
    public void Vacuum_removes_all_people_and_bricks_except_for_the_base_and_the_person_on_it()
    {
        BaseSnapPeg seatOnBase = null!;
        var yard = new BrickTestScene(building =>
        {
            seatOnBase = AddSeat(building.AnchoredKiroBricks[0]);
            seatOnBase.Transform.Position = new(-1.5f, -2, 0);
            building.humanBricks = [AddPerson("Ben", -1.5f, -2, seatOnBase), AddPerson("Ann", 4, -1)];
        });
        var ben = (HumanBrick)yard.Building.humanBricks[0];
        var ann = (HumanBrick)yard.Building.humanBricks[1];
        yard.AddToBuilding("Anchored", .5f, -2);
        var loose = BrickTestScene.AddBrick("Loose", 4, -3);

        AddSeat(loose).Attach(ann);
        yard.Building.LooseBricks.Add(loose);
        yard.Building.AnchorBrick(ben);
        yard.Building.AnchorBrick(ann);
        yard.Play.Wait(.1f);

        yard.Building.Reset();

        Assert.Equal(["Base"], yard.AnchoredNames);
        Assert.Empty(yard.LooseNames);
        Assert.Equal([ben], yard.Building.AnchoredHumanBricks);
        Assert.Equal([seatOnBase], yard.Building.SnapPegsForHuman);
        Assert.Null(ann.SnapPeg);
    }

    [Fact]
    public void Vacuum_takes_a_brick_every_quarter_of_a_second_beginning_with_the_one_closest_to_the_corner()
    {
        var yard = new BrickTestScene();
        KiroBrick left = yard.AddToBuilding("Left", -.5f, -2);
        KiroBrick right = yard.AddToBuilding("Right", 1.5f, -2);
        KiroBrick high = yard.AddToBuilding("High", 1.5f, -1);
        KiroBrick loose = BrickTestScene.AddBrick("Loose", 4, -3);
        var finger = yard.DragAndHold(loose, 4, 0, seconds: .1f);
        yard.Building.LooseBricks.Add(loose);
        SceneObject[] bricks = [left.Object, right.Object, high.Object, loose.Object];
        Vector3[] startPositions = [.. bricks.Select(static brick => brick.Transform.Position)];

        yard.Building.Reset();
        var movedNames = new List<string>();
        for (int frame = 0; frame < 60; frame++)
        {
            yard.Play.Wait(Time.FrameSeconds);
            for (int i = 0; i < bricks.Length; i++)
            {
                bool hasMoved = bricks[i].Transform.Position != startPositions[i];
                if (hasMoved && !movedNames.Contains(bricks[i].Name)) movedNames.Add(bricks[i].Name);
            }
            if (frame == 12) Assert.Equal(["Loose"], movedNames);
        }
        Assert.Equal(["Loose", "High", "Right", "Left"], movedNames);

        yard.Play.Wait(3);
        finger.Lift();
        Assert.All(bricks, static brick => Assert.False(brick.IsAlive));
        Assert.True(yard.Base.IsAlive);
    }

    [Fact]
    public void Vacuum_runs_until_the_last_brick_has_started_to_move()
    {
        var yard = new BrickTestScene();
        yard.AddToBuilding("Early", .5f, -2);
        yard.Building.Reset();
        yard.Play.Wait(1.1f);
        for (int i = 0; i < 4; i++) yard.AddToBuilding($"Late {i}", i - 1.5f, -2);
        yard.Building.Reset();
        yard.Play.Wait(.9f);
        var motorSound = yard.Building.Require<SoundSource>();
        Assert.Equal(1, motorSound.Volume);

        yard.Play.Wait(2.7f);
        Assert.Equal(0, motorSound.Volume);
    }

    [Fact]
    public void Brick_is_not_put_back_when_it_is_released_after_the_vacuum_has_started()
    {
        var yard = new BrickTestScene();
        yard.AddToBuilding("Brick", .5f, -2);

        var finger = yard.Play.Touch("Brick");
        yard.Building.Reset();
        finger.Lift().Wait(.1f);

        Assert.Equal(["Base"], yard.AnchoredNames);
        Assert.Empty(yard.LooseNames);
    }

    [Fact]
    public void Brick_that_lands_as_the_vacuum_starts_is_removed_too()
    {
        var yard = new BrickTestScene(static building => building.catchesBricks = true);
        int lastFrameInAir = CountFramesToLand() - 1;
        yard.Building.Reset();
        yard.Play.Wait(3);
        // The vacuum cleaner takes this brick first.
        yard.AddToBuilding("Nearer to the corner", 1.5f, -2);
        DropBrick();
        yard.Play.Wait(lastFrameInAir * Time.FrameSeconds);
        yard.Building.Reset();
        yard.Play.Wait(.1f);

        Assert.Equal(["Base"], yard.AnchoredNames);

        int CountFramesToLand()
        {
            int frames = 0;
            DropBrick();
            while (yard.AnchoredNames.Count() == 1)
            {
                yard.Play.Wait(Time.FrameSeconds);
                frames++;
            }
            return frames;
        }

        static void DropBrick()
        {
            Vector2 pixel = FlatTestScene.PixelAt(.5f);
            BrickTestScene.AddBrick("Brick", .5f, 0).DropFromScreenPos(pixel.X, pixel.Y);
        }
    }

    [Fact]
    public void Bricks_that_are_dropped_in_quick_succession_do_not_overlap()
    {
        var yard = new BrickTestScene(static building => building.catchesBricks = true);
        Vector2 pixel = FlatTestScene.PixelAt(.5f, 3);

        for (int i = 0; i < 9; i++)
        {
            BrickTestScene.AddBrick($"Brick {i}", .5f, 0, width: 1 + i % 2).DropFromScreenPos(pixel.X, pixel.Y);
            yard.Play.Wait(3 * Time.FrameSeconds);
        }
        yard.Play.Wait(2);

        Assert.Equal(10, yard.AnchoredNames.Count());
        Assert.All(yard.Building.AnchoredKiroBricks, brick =>
            Assert.False(yard.Building.OutlineCollidesAnchoredBricks(brick.OutlineWorld)));
    }

    [Fact]
    public void Slightly_random_outlines_of_identical_bricks_always_collide()
    {
        const int RandomComparisons = 10_000;
        var side = BrickTestScene.AddOutline(new(name: "Brick"), width: 1.6f);
        for (int i = 0; i < RandomComparisons; i++)
            Assert.True(GeometryClasses.DoOutlinesCollide(CreateOutline(), CreateOutline()));

        Vector2[] CreateOutline() => CollisionOutline.Around(side).MoveTo(position: default);
    }

    [Fact]
    public void Bricks_are_not_placed_behind_a_menu()
    {
        var yard = new BrickTestScene(static building => building.catchesBricks = true);
        var screen = new SceneObject(name: "Screen").Add<UiRoot>().Rect;
        // The lower edge of the menu is at a height of 1.6 units.
        yard.Building.menus.Add(screen.AddChild("Menu", new(1280, 200), default, new(.5f, 1)));
        yard.AddToBuilding("Low", .5f, -2);
        yard.AddToBuilding("High", .5f, -1);
        var brick = BrickTestScene.AddBrick("Brick", -4, -3);

        yard.DragAndHold(brick, .5f, 1.2f).Lift();
        Assert.False(brick.IsClicked);

        yard.AddToBuilding("Higher", .5f, 0);
        // More bricks are dropped than fit on the base below the menu.
        Vector2 pixel = FlatTestScene.PixelAt(.5f, 3);
        for (int i = 0; i < 12; i++)
        {
            BrickTestScene.AddBrick($"Drop {i}", .5f, 0).DropFromScreenPos(pixel.X, pixel.Y);
            yard.Play.Wait(.1f);
        }
        yard.Play.Wait(2);
        Assert.All(yard.Building.AnchoredKiroBricks, static brick => Assert.True(brick.Transform.Position.Y < 1.1f));
    }

    [Fact]
    public void Reset_without_a_base_keeps_the_loose_bricks()
    {
        var yard = new BrickTestScene(building => building.AnchoredKiroBricks.Clear());
        var brick = BrickTestScene.AddBrick("Brick", 4, -3);
        yard.Building.LooseBricks.Add(brick);

        yard.Building.Reset();
        Assert.Equal(["Brick"], yard.LooseNames);

        var finger = yard.DragAndHold(brick, 0, 1);
        Assert.Equal(1, brick.Transform.Position.Y, 1e-3f);

        yard.Play.Wait(.1f);
        finger.Lift().Wait(2);
        Assert.Equal(["Brick"], yard.LooseNames);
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
}
