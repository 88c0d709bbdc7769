using Mobbi.Zelt.BrickBuilding;
using Mobbi;
using static Mobbi.Zelt.BrickBuilding.BrickBuildingController.AudioID;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class PieceSnappingTests : BuildingAreaFixture
{
    [Fact]
    public void Piece_snaps_to_the_nearest_place_that_fits_its_width_and_has_room()
    {
        var firstPiece = site.AddPiece("One", -5, FloorY);
        var secondPiece = site.AddPiece("Two", 5, FloorY, width: 2);

        site.DragAndRelease(firstPiece, -.4f, -1.9f);
        Assert.Equal(new(SecondColumn, FirstRow, 0), firstPiece.Transform.Position);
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
        BuildComponentProp firstPiece = site.AddToBuilding("One", SecondColumn, FirstRow);
        site.AddToBuilding("Two", 1, -2, width: 2);

        site.DragAndRelease(firstPiece, -5, 0);
        Assert.Equal("Plate Two", site.AnchoredNames);
        Assert.Equal("One", site.LooseNames);
        Assert.True(firstPiece.Get<PhysicsBody>() is { IsDynamic: true });

        Play.Wait(2);
        Assert.Equal(-3, firstPiece.Transform.Position.Y, .05f);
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
        site.AddToBuilding("Rider", SecondColumn, SecondRow);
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
    public void Transferred_prop_attaches_to_the_next_place()
    {
        var piece = site.AddToBuilding("Piece", FirstColumn, FirstRow);
        site.AddToBuilding("Other", ThirdColumn, FirstRow);
        site.Building.UpdateAllBuildComponentAttachPoints();

        piece.Transform.Position = new(FourthColumn - .1f, FirstRow, 0);
        piece.Object.Get<BrickBuildingProp>()!.TransferAttach();

        Assert.Equal(new(FourthColumn, FirstRow, 0), piece.Transform.Position);
        Assert.True(piece.IsAnchored);
        Assert.True(Sound.IsPlaying(BrickClick, piece.Transform));
    }

    [Fact]
    public void Transferred_prop_falls_if_there_is_no_place()
    {
        var piece = site.AddToBuilding("Piece", FirstColumn, FirstRow);
        site.Building.UpdateAllBuildComponentAttachPoints();
        Play.Wait(Time.FrameSeconds);

        piece.Transform.Position = new(FourthColumn, 2, 0);
        piece.Object.Get<BrickBuildingProp>()!.TransferAttach();

        Assert.False(piece.IsAnchored);
        Assert.True(Sound.IsPlaying(BrickUnclick, piece.Transform));
        Assert.True(piece.Object.Get<PhysicsBody>() is { IsDynamic: true, IsEnabled: true });

        Play.Wait(Time.FrameSeconds);
        Assert.True(piece.Object.Get<PhysicsBody>() is { IsDynamic: true });
    }
}
