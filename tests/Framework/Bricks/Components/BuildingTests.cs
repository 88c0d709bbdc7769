using Mobbi;
using Mobbi.AttachPoints;
using Mobbi.Props;
using Mobbi.Tottle.States;
using Mobbi.Zelt.BrickBuilding;
using static Mobbi.Zelt.BrickBuilding.BuildComponent;
using static Mobbi.Zelt.BrickBuilding.BrickBuildingController.AudioID;

namespace Toybox.Framework.Tests;

public sealed class BuildingTests
{
    readonly BuildComponentTestScene site = new();

    PlaySession Play => site.Play;

    [Fact]
    public void Piece_snaps_to_the_nearest_place_that_fits_its_width_and_has_room()
    {
        var firstPiece = site.AddPiece("One", -5, -3);
        var secondPiece = site.AddPiece("Two", 5, -3, width: 2);

        site.DragAndRelease(firstPiece, -.4f, -1.9f);
        Assert.Equal(new(-.5f, -2, 0), firstPiece.Transform.Position);
        Assert.Equal("Plate One", site.AnchoredNames);
        Assert.Equal("", site.LooseNames);
        Assert.Null(firstPiece.Get<PhysicsBody>());

        var finger = site.DragAndHold(secondPiece, 0, -1.9f);
        Play.Wait(.3f);
        Assert.False(secondPiece.IsAttached);

        finger.MoveTo(FlatTestScene.PixelAt(1, -1.4f), seconds: .2f).Wait(.3f).Lift();
        Assert.Equal(new(1, -2, 0), secondPiece.Transform.Position);
        Assert.Equal("Plate One Two", site.AnchoredNames);
    }

    [Fact]
    public void Piece_that_is_taken_off_the_building_falls()
    {
        BuildComponentProp firstPiece = site.AddToBuilding("One", -.5f, -2);
        site.AddToBuilding("Two", 1, -2, width: 2);

        site.DragAndRelease(firstPiece, -5, 0);
        Assert.Equal("Plate Two", site.AnchoredNames);
        Assert.Equal("One", site.LooseNames);
        Assert.True(firstPiece.Get<PhysicsBody>() is { IsDynamic: true });

        Play.Wait(2);
        Assert.Equal(-3, firstPiece.Transform.Position.Y, .05f);
    }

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

    [Fact]
    public void Arch_snaps_over_a_piece_that_fits_below_it()
    {
        var (arch, below) = AddArchWithRider();
        Vector2[] boxThatFitsUnderTheArch = [new(-.3f, .1f), new(.3f, .1f), new(.3f, .5f), new(-.3f, .5f), new(-.3f, .1f)];
        ReplaceOutline(below, boxThatFitsUnderTheArch);

        var finger = site.DragAndHold(arch, 1, -1.9f);
        Play.Wait(.3f);
        Assert.True(arch.IsAttached);

        finger.Lift();
    }

    [Fact]
    public void Arch_does_not_snap_where_the_piece_on_top_has_no_room()
    {
        var (arch, below) = AddArchWithRider();
        Vector2[] spikeIntoTheRider = [new(.3f, 1.3f), new(.6f, 1.3f), new(.6f, 1.5f), new(.3f, 1.3f)];
        ReplaceOutline(below, spikeIntoTheRider);

        var finger = site.DragAndHold(arch, 1, -1.9f);
        Play.Wait(.3f);
        Assert.False(arch.IsAttached);

        finger.Lift();
    }

    /// <summary>Adds an arch that carries a piece on its right end, and a piece beside it over which the arch can be put.</summary>
    (BuildComponentProp Arch, BuildComponentProp Below) AddArchWithRider()
    {
        Vector2[] bridge = [new(-1, 0), new(-.9f, 0), new(-.9f, .9f), new(.9f, .9f), new(.9f, 0), new(1, 0), new(1, 1), new(-1, 1)];
        var arch = site.AddToBuilding("Arch", -1, -2, width: 2, outline: bridge);
        site.AddToBuilding("Rider", -.5f, -1);
        return (arch, site.AddToBuilding("Below", 1, -2));
    }

    static void ReplaceOutline(BuildComponentProp piece, Vector2[] outline)
    {
        // The piece must not get its old outline back from its silhouette.
        piece.Object.Get<Silhouette>()!.Corners = [];
        piece.LocalOutline.Clear();
        piece.LocalOutline.AddRange(outline);
        piece.UpdateWorldOutline();
    }

    [Fact]
    public void Outline_leaves_a_gap_between_neighbours()
    {
        var piece = site.AddPiece("Piece", 0, 3, outline: [new(-1, 0), new(1, 0), new(1, 2), new(-1, 2)]);
        Play.Wait(Time.FrameSeconds);
        Vector2[] expected =
            [new(-.965f, .035f), new(.965f, .035f), new(.965f, 1.965f), new(-.965f, 1.965f), new(-.965f, .035f), new(-.965f, .035f)];
        Assert.All(piece.LocalOutline.Zip(expected), pair => Assert.Equal(0, Vector2.Distance(pair.First, pair.Second), 1e-5f));
        Assert.Equal(expected.Length, piece.LocalOutline.Count);
    }

    [Fact]
    public void Vacuum_removes_a_piece_every_tenth_of_a_second_beginning_at_the_top()
    {
        BuildComponentProp[] pieces = [.. Enumerable.Range(0, 4).Select(i => site.AddToBuilding($"{i}", -1.5f, i - 2))];
        Play.Wait(.1f);
        var clearedPieces = new List<(string Name, double Seconds)>();
        double start = Time.Now;
        foreach (var piece in pieces)
        {
            piece.OnClearBuildComponent += target =>
            {
                if (clearedPieces.TrueForAll(earlier => earlier.Name != target.Name)) clearedPieces.Add((target.Name, Time.Now - start));
            };
        }
        int completions = 0;
        site.Building.OnClearBricks += () => completions++;

        site.Building.ClearBricks();
        Assert.True(Sound.IsPlaying(ClearBricks));

        Play.Wait(.35f);
        Assert.Equal(["3", "2", "1", "0"], clearedPieces.Select(piece => piece.Name));
        for (int i = 0; i < clearedPieces.Count; i++) Assert.Equal(.1f * i, clearedPieces[i].Seconds, .02f);

        Play.Wait(1);
        Assert.Equal("Plate", site.AnchoredNames);
        Assert.Equal("", site.LooseNames);
        Assert.Equal(1, completions);
        Assert.DoesNotContain(pieces, static piece => piece.IsAlive());
    }

    [Fact]
    public void Vacuum_spares_pieces_that_a_finger_holds()
    {
        BuildComponentProp removed = site.AddToBuilding("Removed", -1.5f, -2);
        BuildComponentProp held = site.AddToBuilding("Held", 1.5f, -2);
        site.AddToBuilding("Rider", 1.5f, -1);

        var finger = site.DragAndHold(held, 4, 1);

        site.Building.ClearBricks();
        Play.Wait(1.35f);
        Assert.Equal("Plate", site.AnchoredNames);
        Assert.Equal("Held Rider", site.LooseNames);
        Assert.False(removed.IsAlive());

        finger.MoveTo(FlatTestScene.PixelAt(0, -1.4f), seconds: .3f).Wait(.3f).Lift();
        Assert.Equal("Plate Held Rider", site.AnchoredNames);
    }

    [Fact]
    public void Invisible_and_destroyed_pieces_do_not_stay_in_the_building()
    {
        // Seven units fit between the plate and the upper edge of the screen.
        for (int i = 0; i < 8; i++) site.AddToBuilding($"{i}", -1.5f, i - 2);
        var lonely = site.AddPiece("Lonely", 0, 6);
        site.Building.AddLooseBrick(lonely);
        Play.Wait(.1f);
        Assert.False(site.Building.AnchoredBricks[^1].IsVisible);

        site.Building.ClearBricks();
        Play.Wait(1.5f);
        Assert.Equal("Plate", site.AnchoredNames);
        Assert.Equal("Lonely", site.LooseNames);

        // A destroyed piece leaves the building by itself, together with the piece on top.
        site.AddToBuilding("Low", 0, -2);
        site.AddToBuilding("High", 0, -1);
        site.Building.AnchoredBricks[1].Object.Destroy();
        Play.Wait(2 * Time.FrameSeconds);
        Assert.Equal("Plate", site.AnchoredNames);
    }

    [Fact]
    public void Building_accepts_a_limited_number_of_bricks()
    {
        site.Building.maxBricks = 3;
        BuildComponentProp firstPiece = site.AddToBuilding("One", -1, -2);
        BuildComponentProp secondPiece = site.AddToBuilding("Two", 1, -2);
        Assert.False(site.Building.IsMaxBricks);

        // A piece of the building that was touched also counts as a loose piece.
        Play.Tap("Two");
        Assert.Equal("Plate One Two", site.AnchoredNames);
        Assert.Equal("Two", site.LooseNames);
        Assert.True(site.Building.IsMaxBricks);

        site.Building.ClearBricks();
        Play.Wait(1);
        Assert.Equal("Plate", site.AnchoredNames);
        Assert.Equal("", site.LooseNames);
        Assert.False(firstPiece.IsAlive());
        Assert.False(secondPiece.IsAlive());
    }

    [Fact]
    public void Piece_is_removed_outside_the_view_unless_a_piece_on_top_is_visible()
    {
        BuildComponentProp low = site.AddToBuilding("Low", 1.5f, -2);
        BuildComponentProp high = site.AddToBuilding("High", 1.5f, -1);
        site.DragAndHold(low, 5, 0).Wait(.1f).Lift().Wait(.1f);
        var body = low.Object.Get<PhysicsBody>()!;
        body.IsDynamic = false;
        MoveTo(low, x: 5, y: -4.8f);
        Assert.True(low.IsAlive());
        Assert.False(low.IsVisible);
        Assert.True(high.IsVisible);

        MoveTo(low, x: 5);
        // Nothing is removed while the scene is inactive.
        site.Building.ToggleIsActiveScene();
        MoveTo(low, x: 9);
        Assert.True(low.IsAlive());

        site.Building.ToggleIsActiveScene();
        MoveTo(low, x: 5);
        MoveTo(low, x: 9);
        Assert.False(low.IsAlive());
        Assert.False(high.IsAlive());
        Assert.Equal("", site.LooseNames);
    }

    void MoveTo(BuildComponentProp piece, float x, float y = 0)
    {
        piece.Transform.Position = new(x, y, 0);
        Play.Wait(.1f);
    }

    [Fact]
    public void Piece_is_removed_when_it_is_released_out_of_reach()
    {
        var piece = site.AddPiece("Piece", 5, 0);
        Play.Wait(Time.FrameSeconds);
        // The finger holds the piece by its edge, so that the whole piece can leave the screen.
        var finger = Play.Touch(FlatTestScene.PixelAt(4.6f, .5f)).MoveTo(FlatTestScene.PixelAt(6.39f, .5f), seconds: .3f).Wait(.2f);
        Assert.True(piece.IsAlive());
        Assert.Equal("Piece", site.LooseNames);

        piece.Transform.Position = new(7.2f, 0, 0);
        finger.Wait(Time.FrameSeconds).Lift();
        Assert.False(piece.IsAlive());
        Assert.Equal("", site.LooseNames);
    }

    [Fact]
    public void Transferred_prop_attaches_to_the_next_place_or_falls()
    {
        var piece = site.AddToBuilding("Piece", -1.5f, -2);
        var prop = piece.Object.Get<BrickBuildingProp>()!;
        site.AddToBuilding("Other", .5f, -2);

        site.Building.UpdateAllBuildComponentAttachPoints();
        piece.Transform.Position = new(1.4f, -2, 0);
        prop.TransferAttach();
        Assert.Equal(new(1.5f, -2, 0), piece.Transform.Position);
        Assert.True(piece.IsAnchored);
        Assert.True(Sound.IsPlaying(BrickClick, piece.Transform));

        piece.Transform.Position = new(1.4f, 2, 0);
        prop.TransferAttach();
        Assert.False(piece.IsAnchored);
        Assert.True(Sound.IsPlaying(BrickUnclick, piece.Transform));
        Assert.True(piece.Object.Get<PhysicsBody>() is { IsDynamic: true, IsEnabled: true });

        Play.Wait(Time.FrameSeconds);
        Assert.True(piece.Object.Get<PhysicsBody>() is { IsDynamic: true });
    }

    [Fact]
    public void Piece_that_is_thrown_upwards_disappears_with_the_pieces_on_top()
    {
        BuildComponentProp low = site.AddToBuilding("Low", 1.5f, -2);
        BuildComponentProp high = site.AddToBuilding("High", 1.5f, -1);
        var prop = low.Object.Get<BrickBuildingProp>()!;
        prop.disapperTrail = new SceneObject(name: "Trail", isActive: false).Add<TrailRenderer>();
        int thrown = 0;
        prop.OnThrownAway += _ => thrown++;

        site.DragAndHold(low, 2, -1).MoveTo(FlatTestScene.PixelAt(2.5f, 1), seconds: .15f).Lift();
        Assert.Equal(1, thrown);
        Assert.True(low.Object.Find("Trail") is { IsActiveInHierarchy: true });

        Play.Wait(1.5f);
        Assert.False(low.IsAlive());
        Assert.False(high.IsAlive());
        Assert.Equal("Plate", site.AnchoredNames);
        Assert.Equal("", site.LooseNames);
    }
}
