using Mobbi.Zelt.BrickBuilding;
using Mobbi;
using static Mobbi.Zelt.BrickBuilding.BrickBuildingController.AudioID;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class PieceSnappingTests : BuildingAreaFixture
{
    [Fact]
    public void Piece_snaps_to_the_nearest_place()
    {
        var piece = site.AddPiece("One", -5, FloorY);

        site.DragAndRelease(piece, SecondColumn + .1f, FirstRow + .1f);

        Assert.Equal(new(SecondColumn, FirstRow, 0), piece.Transform.Position);
        Assert.Equal("Plate One", site.AnchoredNames);
        Assert.Equal("", site.LooseNames);
        Assert.Null(piece.Get<PhysicsBody>());
    }

    [Fact]
    public void Wide_piece_snaps_only_where_it_has_room()
    {
        site.AddToBuilding("One", SecondColumn, FirstRow);
        var widePiece = site.AddPiece("Two", 5, FloorY, width: 2);

        var finger = site.DragAndHold(widePiece, 0, FirstRow + .1f);
        Play.Wait(.3f);
        Assert.False(widePiece.IsAttached);

        finger.MoveTo(FlatTestScene.PixelAt(1, FirstRow + .6f), seconds: .2f).Wait(.3f).Lift();
        Assert.Equal(new(1, FirstRow, 0), widePiece.Transform.Position);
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
        Vector2[] lowBox = [new(-.3f, .1f), new(.3f, .1f), new(.3f, .5f), new(-.3f, .5f)];

        Assert.True(SnapsArchOver(lowBox));
    }

    [Fact]
    public void Arch_does_not_snap_where_the_piece_on_top_has_no_room()
    {
        Vector2[] spikeIntoTheRider = [new(.3f, 1.3f), new(.6f, 1.3f), new(.6f, 1.5f)];

        Assert.False(SnapsArchOver(spikeIntoTheRider));
    }

    [Fact]
    public void Outline_leaves_a_gap_between_neighbours()
    {
        const float Gap = .035f;
        var piece = site.AddPiece("Piece", 0, 3, outline: [new(-1, 0), new(1, 0), new(1, 2), new(-1, 2)]);
        Play.Wait(Time.FrameSeconds);

        Vector2 start = new(-1 + Gap, Gap);
        // The outline is closed, and its last point is repeated.
        Vector2[] expected = [start, new(1 - Gap, Gap), new(1 - Gap, 2 - Gap), new(-1 + Gap, 2 - Gap), start, start];
        Assert.Equal(expected.Length, piece.LocalOutline.Count);
        Assert.All(piece.LocalOutline.Zip(expected), pair => Assert.Equal(0, Vector2.Distance(pair.First, pair.Second), 1e-5f));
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

    /// <summary>Drags an arch with a piece on its right end over another piece. Returns whether the arch snaps there.</summary>
    /// <param name="outline">Corners of the other piece.</param>
    bool SnapsArchOver(Vector2[] outline)
    {
        Vector2[] bridge = [new(-1, 0), new(-.9f, 0), new(-.9f, .9f), new(.9f, .9f), new(.9f, 0), new(1, 0), new(1, 1), new(-1, 1)];
        var arch = site.AddToBuilding("Arch", -1, FirstRow, width: 2, bridge);
        site.AddToBuilding("Rider", SecondColumn, SecondRow);
        site.AddToBuilding("Below", 1, FirstRow, outline: outline);

        site.DragAndHold(arch, 1, FirstRow + .1f);
        Play.Wait(.3f);
        return arch.IsAttached;
    }
}
