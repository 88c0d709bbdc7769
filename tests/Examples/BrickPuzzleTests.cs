/*
 * Checks that a brick puzzle can be finished by tapping, whatever seeded play came before, and
 * that it is not begun where it lacks room. Open must come first, as it sets the play that the
 * helpers use. TapTogether taps the next brick the model accepts, and Uncovered first drags away
 * loose bricks that hide it from the camera.
 */
using Mobbi;

namespace Toybox.Examples.Tests;

public sealed class BrickPuzzleTests
{
    Play play = null!;

    /// <summary>
    /// Looked up on each use, because a finished model gives way to another.
    /// </summary>
    static BuildBlueprint Model => Scenes.First<BuildBlueprint>()!;

    static BrickBuilding Building => BrickBuilding.Instance!;

    [Theory]
    [InlineData(0, 1)]
    [InlineData(240, 1)]
    [InlineData(240, 5)]
    [InlineData(240, 8)]
    [InlineData(240, 12)]
    [InlineData(240, 22)]
    public void Whatever_a_child_did_before_tapping_finishes_the_model(float seconds, int seed)
    {
        Open(seed);
        Pointers.Player = new Child(seed);
        play.Run(seconds);
        Pointers.Player = null;
        World.Focus(true);
        Pointers.CancelAll();
        // It may just have finished one, and some bricks may still be high up in the air.
        play.RunUntil(() => Model is { IsBuildComplete: false, FullyExploded: true, BrickPositions.Count: > 0 }, 20).Run(6);
        // Kept so that the end can tell whether a new model has taken its place.
        var model = Model;
        // Off with all that stands wrong, from the top.
        for (int i = 0; i < 20 && Building.AnchoredKiroBricks.Skip(1).FirstOrDefault(brick => brick.IsTopBrick()) is { } top; i++)
            play.Drag(Uncovered(top), new Vector3(i % 3 * 5 - 5, 11, 0), holdFor: .2f).Run(1.5f);
        TapTogether(model);
        play.Run(10);
        Assert.NotSame(model, Model);
    }

    [Fact]
    public void A_model_is_not_begun_where_its_lowest_row_has_no_room()
    {
        Open(1);
        var first = Model.BuildComponenets[0];
        // Puts the last hole of the brick on the last peg of the first anchored one. With the peg
        // at X 7 and the hole at 2 within the brick, the brick goes to 5.
        var spot = first.Transform.Position = Building.AnchoredKiroBricks[0].pegs[^1].Position - first.holes[^1].LocalPosition;
        first.Rigidbody!.IsFree = false;
        first.BrickInvitationLocked(first);
        Model.AcceptablePlacement(first);
        Assert.False(first.IsLocked);
        TapTogether(Model);
        // The model could still be finished, but further left than the spot tried first.
        Assert.True(first.Transform.Position.X < spot.X);
    }

    void Open(int seed)
    {
        Examples.Register();
        play = Play.Open("Examples/Bricks/Puzzle", seed).Run(7);
    }

    void TapTogether(BuildBlueprint model)
    {
        // The limit makes a model that cannot be finished fail the assert below instead of looping
        // for ever.
        for (int i = 0; i < 20 && !model.IsBuildComplete; i++)
        {
            if (model.BuildComponenets.FirstOrDefault(model.CorrectTapOption) is { } next) play.Tap(Uncovered(next));
            // Where it lands, others make room with a hop.
            play.Run(3);
        }
        Assert.True(model.IsBuildComplete);
    }

    // What lies before it is put on the other side first.
    string Uncovered(KiroBrick brick)
    {
        // A cover goes to the other side: for a brick at X -3 it is dropped at 6, for one at 3 at
        // -6.
        for (int i = 0; i < 8 && CoverOf(brick) is { } cover; i++)
            play.Drag(cover.Name, new Vector3(brick.Transform.Position.X < 0 ? 6 : -6, 9, 0), holdFor: .2f).Run(2);
        return brick.Name;
    }

    /// <summary>
    /// Casts a line from the camera to the centre of the brick's collider. Only a different, loose
    /// brick counts as cover; anything else gives null.
    /// </summary>
    static KiroBrick? CoverOf(KiroBrick brick) =>
        Physics.LineCast(Camera.Main!.Transform.Position, brick.Get<Collider>()!.Bounds.Centre)?.Collider.Get<KiroBrick>() is { } cover
        && cover != brick && Building.LooseBricks.Contains(cover) ? cover : null;
}
