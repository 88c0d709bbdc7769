/*
 * Plays the cloud meadow: its ready-made building, the things pulled out of the cloud's slots, and
 * the vacuum. The constructor opens the scene and lets it run for 2 seconds before it looks up the
 * building controller. Fingers stay down over several moves, and whoever gets one from PullOut
 * must release it.
 */
using Mobbi.Props;
using Mobbi.Tottle;
using Mobbi.Zelt.BrickBuilding;

namespace Toybox.Examples.Tests;

public sealed class CloudMeadowTests
{
    readonly Play play;
    readonly BrickBuildingController building;

    public CloudMeadowTests()
    {
        Examples.Register();
        play = Play.Open("Examples/Cloud meadow").Run(2);
        building = Scenes.First<BrickBuildingController>()!;
    }

    string Anchored => string.Join(", ", building.AnchoredBricks.Select(piece => piece.Name));

    /// <summary>
    /// Moves 250 towards smaller screen Y and returns the finger still pressed.
    /// </summary>
    int PullOut(string slot)
    {
        var at = Camera.Main!.ToScreen(play.Find(slot).Transform.Position).AsVector2();
        int finger = play.Press(at);
        play.Move(finger, at - new Vector2(0, 250), .3f);
        return finger;
    }

    [Fact]
    public void What_stands_there_from_the_beginning_is_part_of_the_building()
    {
        Assert.Equal(11, building.AnchoredBricks.Count);
        // Passes for a piece without a body as well as for one whose body is not free.
        Assert.All(building.AnchoredBricks, piece => Assert.False(piece.Get<Body>() is { IsFree: true }));
        // The gate takes whoever sits on it along.
        var gate = building.AnchoredBricks.First(piece => piece.Name == "Arch");
        int finger = play.Press("Arch");
        play.Move(finger, new Vector2(1000, 460), .4f);
        // Counted while the finger still holds the gate; one of the two pieces is the sitting
        // friend.
        Assert.Equal(2, gate.ModuleBricks.Count);
        Assert.Contains(gate.ModuleBricks, piece => piece.Get<MobbiTottle>() is { IsSitting: true });
        play.Run(.1f).Release(finger).Run(1);
        Assert.DoesNotContain("Person", Anchored);
    }

    [Fact]
    public void A_brick_out_of_the_cloud_clicks_onto_others_and_the_vacuum_takes_them_all()
    {
        int finger = PullOut("Slot 9");
        // The piece pulled out last is at the end of the loose bricks.
        var brick = building.LooseBricks[^1];
        play.Move(finger, Camera.Main!.ToScreen(Grid.At(-7, 1, 0)).AsVector2(), .4f).Run(.4f).Release(finger);
        Assert.True(brick.IsAnchored);
        // Allows -7.6 to -6.4 pitches, so the neighbouring columns would fail.
        Assert.Equal(-7 * Grid.Pitch, brick.Transform.Position.X, .6f * Grid.Pitch);
        play.Run(6).Tap("Vacuum").Run(2);
        // Only the plate stays anchored, while both friends are kept.
        Assert.Equal("Plate", Anchored);
        Assert.Equal(2, building.PermenentTottles.Count);
    }

    [Fact]
    public void Friends_hold_balloons()
    {
        int finger = PullOut("Slot 5");
        var leo = building.PermenentTottles[0].Get<MobbiTottle>()!;
        var hand = leo.Object.Find("Left hand")!.Transform.Position;
        play.Move(finger, Camera.Main!.ToScreen(hand).AsVector2(), .4f).Run(.4f).Release(finger).Run(1);
        // The list pattern asks for exactly one prop.
        Assert.True(leo.HeldProps is [BaseProp { Name: "Balloon" }]);
    }
}
