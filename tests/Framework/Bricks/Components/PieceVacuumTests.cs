using Mobbi.Zelt.BrickBuilding;
using Mobbi;
using static Mobbi.Zelt.BrickBuilding.BrickBuildingController.AudioID;
using static Toybox.Framework.Tests.BrickGrid;

namespace Toybox.Framework.Tests;

public sealed class PieceVacuumTests : BuildingAreaFixture
{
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
}
