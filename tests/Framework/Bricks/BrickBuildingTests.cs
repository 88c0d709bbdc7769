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
            person.PolygonCollider2d = BrickYard.AddOutline(sceneObject, .8f);
            person.SnapHole = sceneObject.AddChild("Hole").Add<BaseSnapHole>();
            seat?.Attach(person);
        });
    }

    [Fact]
    public void The_reset_button_wakes_when_there_is_something_to_clear_and_play_has_begun()
    {
        var yard = new BrickYard(building =>
        {
            building.InvitationToPlayComplete = false;
            building.resetButton = new SceneObject("Reset").Add<UiButton>();
        });
        var reset = yard.Building.resetButton!;
        var brick = BrickYard.AddBrick("Brick", 4, -3);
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
    public void A_seat_is_free_as_long_as_nothing_stands_over_it_and_nobody_sits_there()
    {
        var yard = new BrickYard(building => building.humanBricks = [AddPerson("Ann", -5, -3)]);
        var person = (HumanBrick)yard.Building.humanBricks[0];
        var brick = BrickYard.AddBrick("Brick", .5f, -2);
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
    public void The_vacuum_takes_all_but_the_base_the_nearest_to_the_corner_first()
    {
        // He sits on the base, she on a brick that goes.
        BaseSnapPeg? low = null;
        var yard = new BrickYard(building =>
        {
            low = AddSeat(building.AnchoredKiroBricks[0]);
            low.Transform.Position = new(-1.5f, -2, 0);
            building.humanBricks = [AddPerson("Ben", -1.5f, -2, low), AddPerson("Ann", 4, -1)];
        });
        HumanBrick[] people = [.. yard.Building.humanBricks.Cast<HumanBrick>()];
        KiroBrick left = yard.AddToBuilding("Left", -.5f, -2);
        KiroBrick right = yard.AddToBuilding("Right", 1.5f, -2);
        KiroBrick high = yard.AddToBuilding("High", 1.5f, -1);
        var loose = BrickYard.AddBrick("Loose", 4, -3);
        AddSeat(loose).Attach(people[1]);
        yard.Building.LooseBricks.Add(loose);
        foreach (var person in people) yard.Building.AnchorBrick(person);
        yard.Play.Wait(.1f);
        int holding = yard.Carry(loose, 4, 0, .1f);
        yard.Building.LooseBricks.Add(loose);

        var things = new[] { left, right, high, loose }.Select(brick => (Thing: brick.Object, Start: brick.Transform.Position)).ToArray();
        yard.Building.Reset();
        Assert.Equal(["Base"], yard.AnchoredNames);
        Assert.Empty(yard.LooseNames);
        Assert.Equal([people[0]], yard.Building.AnchoredHumanBricks);
        Assert.Equal([low!], yard.Building.SnapPegsForHuman);
        Assert.Null(people[1].SnapPeg);

        // Every quarter of a second one sets out.
        var order = new List<string>();
        for (int i = 0; i < 60; i++)
        {
            yard.Play.Wait(Time.FrameSeconds);
            foreach (var (sceneObject, start) in things)
                if (!order.Contains(sceneObject.Name) && sceneObject.Transform.Position != start) order.Add(sceneObject.Name);
            if (i == 12) Assert.Equal(["Loose"], order);
        }
        Assert.Equal(["Loose", "High", "Right", "Left"], order);
        yard.Play.Wait(3).Release(holding);
        Assert.All(things, entry => Assert.False(entry.Thing.IsAlive));
        Assert.True(yard.Base.IsAlive);
    }

    [Fact]
    public void The_vacuum_runs_until_the_last_brick_is_on_its_way()
    {
        var yard = new BrickYard();
        yard.AddToBuilding("Early", .5f, -2);
        yard.Building.Reset();
        yard.Play.Wait(1.1f);
        for (int i = 0; i < 4; i++) yard.AddToBuilding($"Late {i}", i - 1.5f, -2);
        yard.Building.Reset();
        yard.Play.Wait(.9f);
        var motor = yard.Building.Require<SoundSource>();
        Assert.Equal(1, motor.Volume);
        yard.Play.Wait(2.7f);
        Assert.Equal(0, motor.Volume);
    }

    [Fact]
    public void A_finger_that_is_lifted_as_the_vacuum_starts_puts_nothing_back()
    {
        var yard = new BrickYard();
        yard.AddToBuilding("Brick", .5f, -2);
        int pointerId = yard.Play.Press("Brick");
        yard.Building.Reset();
        yard.Play.Release(pointerId).Wait(.1f);
        Assert.Equal(["Base"], yard.AnchoredNames);
        Assert.Empty(yard.LooseNames);
    }

    [Fact]
    public void A_brick_that_lands_as_the_vacuum_starts_is_gone_for_good()
    {
        var yard = new BrickYard(static building => building.catchesBricks = true);
        int frames = 0;
        for (Drop(); yard.AnchoredNames.Count() == 1; frames++) yard.Play.Wait(Time.FrameSeconds);
        yard.Building.Reset();
        yard.Play.Wait(3);
        // That one goes first.
        yard.AddToBuilding("Nearer to the corner", 1.5f, -2);
        Drop();
        yard.Play.Wait((frames - 1) * Time.FrameSeconds);
        yard.Building.Reset();
        yard.Play.Wait(.1f);
        Assert.Equal(["Base"], yard.AnchoredNames);

        static void Drop() =>
            BrickYard.AddBrick("Brick", .5f, 0).DropFromScreenPos(FlatTestScene.PixelAt(.5f).X, FlatTestScene.PixelAt(.5f).Y);
    }

    [Fact]
    public void Bricks_that_are_dropped_in_quick_succession_stand_beside_and_on_each_other()
    {
        var yard = new BrickYard(static building => building.catchesBricks = true);
        for (int i = 0; i < 9; i++)
        {
            BrickYard.AddBrick($"Brick {i}", .5f, 0, width: 1 + i % 2).DropFromScreenPos(FlatTestScene.PixelAt(.5f).X,
                FlatTestScene.PixelAt(.5f, 3).Y);
            yard.Play.Wait(3 * Time.FrameSeconds);
        }
        yard.Play.Wait(2);
        Assert.Equal(10, yard.AnchoredNames.Count());
        Assert.All(yard.Building.AnchoredKiroBricks, brick =>
            Assert.False(yard.Building.OutlineCollidesAnchoredBricks(brick.OutlineWorld)));
    }

    [Fact]
    public void No_two_bricks_of_one_shape_find_room_in_the_same_spot()
    {
        var side = BrickYard.AddOutline(new("Brick"), 1.6f);
        for (int pair = 0; pair < 10_000; pair++)
            Assert.True(GeometryClasses.DoOutlinesCollide(SideOutline.GetOutline(side), SideOutline.GetOutline(side)));
    }

    [Fact]
    public void Nothing_is_put_behind_a_menu_from_where_no_finger_could_fetch_it()
    {
        var yard = new BrickYard(static building => building.catchesBricks = true);
        var screen = new SceneObject("Screen").Add<UiRoot>().Rect;
        // Its lower edge is at 1.6.
        yard.Building.menus.Add(screen.AddChild("Menu", new(1280, 200), default, new(.5f, 1)));
        yard.AddToBuilding("Low", .5f, -2);
        yard.AddToBuilding("High", .5f, -1);
        var brick = BrickYard.AddBrick("Brick", -4, -3);
        yard.Play.Release(yard.Carry(brick, .5f, 1.2f));
        Assert.False(brick.IsClicked);
        yard.AddToBuilding("Higher", .5f, 0);
        // The base has room for three more, and each of them for two.
        for (int i = 0; i < 12; i++)
        {
            BrickYard.AddBrick($"Drop {i}", .5f, 0).DropFromScreenPos(FlatTestScene.PixelAt(.5f).X, FlatTestScene.PixelAt(.5f, 3).Y);
            yard.Play.Wait(.1f);
        }
        yard.Play.Wait(2);
        Assert.All(yard.Building.AnchoredKiroBricks, static one => Assert.True(one.Transform.Position.Y < 1.1f));
    }

    [Fact]
    public void Without_a_base_there_is_nothing_to_clear()
    {
        var yard = new BrickYard(building => building.AnchoredKiroBricks.Clear());
        var brick = BrickYard.AddBrick("Brick", 4, -3);
        yard.Building.LooseBricks.Add(brick);
        yard.Building.Reset();
        Assert.Equal(["Brick"], yard.LooseNames);
        int pointerId = yard.Carry(brick, 0, 1);
        Assert.Equal(1, brick.Transform.Position.Y, 1e-3f);
        yard.Play.Wait(.1f).Release(pointerId).Wait(2);
        Assert.Equal(["Brick"], yard.LooseNames);
    }

    [Fact]
    public void Only_its_own_end_ends_the_instance()
    {
        var first = new BrickYard().Building;
        var second = new SceneObject("Second").Add<BrickBuilding>();
        first.Object.DestroyNow();
        Assert.Same(second, BrickBuilding.Instance);
        second.Object.DestroyNow();
        Assert.Null(BrickBuilding.Instance);
    }
}
