using Mobbi;

namespace Toybox.Examples.Tests;

public sealed class BrickPuzzleTests
{
    [Theory]
    [InlineData(0, 1)]
    [InlineData(240, 1)]
    [InlineData(240, 2)]
    [InlineData(240, 3)]
    public void Whatever_a_child_did_before_tapping_finishes_the_model(float seconds, int seed)
    {
        Examples.Register();
        var play = Play.Open("Examples/Bricks/Puzzle", seed);
        play.Run(7);
        var model = Scenes.First<BuildBlueprint>()!;
        Pointers.Player = new Child(seed);
        play.Run(seconds);
        Pointers.Player = null;
        World.Focus(true);
        Pointers.CancelAll();
        // Some may still be high up in the air.
        play.Run(6);
        // First aside with those who stand before it, and off with all that stands wrong, from the top.
        var building = BrickBuilding.Instance!;
        play.Drag("Zuri", new Vector3(-8.7f, 1, -4.1f)).Drag("Otto", new Vector3(9.2f, 1, -1)).Run(1);
        for (int i = 0; i < 20 && building.AnchoredKiroBricks.Skip(1).FirstOrDefault(brick => brick.IsTopBrick()) is { } top; i++)
            play.Drag(top.Name, new Vector3(0, 11, 0), holdFor: .2f).Run(1.5f);
        for (int i = 0; i < 20 && !model.IsBuildComplete; i++)
        {
            if (model.BuildComponenets.FirstOrDefault(brick => model.CorrectTapOption(brick)) is { } next) play.Tap(next.Name);
            // Where it lands, others make room with a hop.
            play.Run(3);
        }
        Assert.True(model.IsBuildComplete);
        play.Run(10);
        Assert.Equal("Robot", Scenes.First<BuildBlueprint>()!.Name);
    }
}
