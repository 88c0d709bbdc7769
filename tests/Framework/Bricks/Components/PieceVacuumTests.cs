using Mobbi.Zelt.BrickBuilding;
using Mobbi;
using static Mobbi.Zelt.BrickBuilding.BrickBuildingController.AudioID;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class PieceVacuumTests : BuildingAreaFixture
{
    [Fact]
    public void Vacuum_takes_a_piece_every_tenth_of_a_second_beginning_at_the_top()
    {
        const float Interval = .1f;
        var clearedPieces = new List<(string Name, float Seconds)>();
        BuildComponentProp[] pieces = BuildTower();
        double start = Time.Now;
        foreach (var piece in pieces)
            piece.OnClearBuildComponent += target => clearedPieces.Add((target.Name, (float)(Time.Now - start)));

        site.Building.ClearBricks();
        Play.Wait(4 * Interval);

        Assert.Equal(["3", "2", "1", "0"], clearedPieces.DistinctBy(static piece => piece.Name).Select(static piece => piece.Name));
        Assert.All(clearedPieces.DistinctBy(static piece => piece.Name).Index(),
            piece => Assert.Equal(Interval * piece.Index, piece.Item.Seconds, .02f));
    }

    [Fact]
    public void Vacuum_removes_all_pieces_and_reports_it_once()
    {
        BuildComponentProp[] pieces = BuildTower();
        int completions = 0;
        site.Building.OnClearBricks += () => completions++;

        site.Building.ClearBricks();
        Assert.True(Sound.IsPlaying(ClearBricks));

        Play.Wait(1.35f);
        Assert.Equal("Plate", site.AnchoredNames);
        Assert.Equal("", site.LooseNames);
        Assert.Equal(1, completions);
        Assert.DoesNotContain(pieces, static piece => piece.IsAlive());
    }

    [Fact]
    public void Vacuum_spares_pieces_that_a_finger_holds()
    {
        BuildComponentProp removed = site.AddToBuilding("Removed", FirstColumn, FirstRow);
        BuildComponentProp held = site.AddToBuilding("Held", FourthColumn, FirstRow);
        site.AddToBuilding("Rider", FourthColumn, SecondRow);

        var finger = site.DragAndHold(held, 4, 1);

        site.Building.ClearBricks();
        Play.Wait(1.35f);
        Assert.Equal("Plate", site.AnchoredNames);
        Assert.Equal("Held Rider", site.LooseNames);
        Assert.False(removed.IsAlive());

        finger.MoveTo(FlatTestScene.PixelAt(0, -1.4f), seconds: .3f).Wait(.3f).Lift();
        Assert.Equal("Plate Held Rider", site.AnchoredNames);
    }

    // Builds a tower of four pieces, which are named from 0 at the bottom to 3 at the top.
    BuildComponentProp[] BuildTower()
    {
        BuildComponentProp[] pieces = [.. Enumerable.Range(0, 4).Select(i => site.AddToBuilding($"{i}", FirstColumn, FirstRow + i))];
        Play.Wait(.1f);
        return pieces;
    }
}
