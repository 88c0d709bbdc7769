using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class BlueprintTests
{
    // Time after which an idle player has been prompted once, in seconds.
    const float PromptSeconds = 9;

    readonly BlueprintTestScene yard = new();

    BuildBlueprint Model => yard.Model;

    KiroPlasticBrick Brick(string name) => yard[name];

    [Fact]
    public void Brick_positions_of_a_model_are_sorted_by_row()
    {
        Assert.Equal(["Red 1_Marker", "Red 2_Marker", "Yellow 1_Marker", "Yellow 2_Marker"],
            Model.BrickPositions.Select(marker => marker.Name));
        Assert.Equal(1, Model.Transform.LocalScale.X);
    }

    [Fact]
    public void Brick_cannot_be_dragged_off_the_model_before_the_explosion()
    {
        yard.BrickYard.DragAndHold(Brick("Yellow 2"), 4, 0).Lift();

        Assert.Equal(new(.5f, -1, 0), Brick("Yellow 2").Transform.Position);
    }

    [Fact]
    public void Model_explodes_from_the_top_after_a_delay()
    {
        const int FramesBeforeExplosion = 85;
        var detachedBricks = new List<string>();

        Model.ExplodeBlocks();
        for (int frame = 0; !Model.FullyExploded; frame++)
        {
            if (frame == FramesBeforeExplosion) Assert.Empty(detachedBricks);
            yard.Wait(Time.FrameSeconds);
            var newlyDetachedBricks = Model.buildComponenets.Where(static brick => brick.Transform.Parent is null)
                .Select(static brick => brick.Name).Except(detachedBricks);
            detachedBricks.AddRange([.. newlyDetachedBricks]);
        }
        Assert.Equal(["Yellow 2", "Yellow 1", "Red 2", "Red 1"], detachedBricks);
        Assert.Equal("bang, bang, bang, bang", yard.TakeEvents());

        yard.Wait(2);
        Assert.All(Model.buildComponenets, brick =>
        {
            Assert.True(brick is { Interactable: true, IsClicked: false, Rigidbody.IsDynamic: true });
            Assert.Equal(BlueprintTestScene.FrontZ, brick.Transform.Position.Z, 1e-3f);
        });
        Assert.Equal(4, yard.BrickYard.LooseNames.Count());
    }

    [Fact]
    public void Repeated_request_does_not_explode_the_model_again()
    {
        Model.ExplodeBlocks();
        Model.ExplodeBlocks();
        yard.Wait(4);

        Assert.Equal("bang, bang, bang, bang", yard.TakeEvents());
    }

    [Fact]
    public void Tap_explodes_the_model_early_but_not_in_the_first_half_second()
    {
        Model.ExplodeBlocks();
        yard.Wait(.2f).Play.Tap("Red 1");
        yard.Wait(.3f);
        Assert.NotNull(Brick("Yellow 2").Transform.Parent);
        yard.Play.Tap("Red 1").Wait(.1f);
        Assert.Null(Brick("Yellow 2").Transform.Parent);
    }

    [Fact]
    public void Model_is_complete_when_it_is_rebuilt_at_any_place_of_the_base()
    {
        yard.Explode();
        // Bricks of the same colour are interchangeable, and the model moves to the position of the first brick.
        yard.DragAndRelease("Red 2", .5f, -2);
        Assert.True(Brick("Red 2").IsLocked);
        Assert.Equal(.5f, Model.BrickPositions[0].Transform.Position.X, 1e-4f);

        yard.DragAndRelease("Yellow 1", .5f, -1);
        yard.DragAndRelease("Yellow 2", 1.5f, -2);
        Assert.False(Brick("Yellow 2").IsLocked);
        Assert.Equal(2, Model.CorrectBricks.Count);

        yard.RemoveFromBuilding("Yellow 2");
        yard.DragAndRelease("Red 1", 1.5f, -2);
        Assert.Equal("", yard.TakeEvents());

        yard.DragAndRelease("Yellow 2", 1.5f, -1);
        Assert.Equal("complete, hurray", yard.TakeEvents());
        Assert.True(Model.IsBuildComplete);
        Assert.All(Model.BrickPositions,
            marker => Assert.True(marker.IsLocked && marker.LockedBrick!.LockedPosition == marker.LockedBrick));

        // The bricks of a complete model cannot be dragged away.
        yard.DragAndRelease("Yellow 2", 4, 0);
        Assert.Equal(new(1.5f, -1, 0), Brick("Yellow 2").Transform.Position);
    }

    [Fact]
    public void Matching_brick_to_the_left_of_the_first_one_moves_the_model_there()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", .5f, -2);
        yard.DragAndRelease("Yellow 1", .5f, -1);
        Assert.Equal(2, Model.CorrectBricks.Count);

        yard.DragAndRelease("Red 2", -.5f, -2);
        Assert.Equal(-.5f, Model.BrickPositions[0].Transform.Position.X, 1e-4f);
        Assert.Equal(["Red 1", "Red 2", "Yellow 1"], Model.CorrectBricks.Select(brick => brick.Name).Order());
        Assert.Same(Brick("Yellow 1"), Model.BrickPositions[3].LockedBrick);

        // Without its first brick, the model can move again.
        yard.RemoveFromBuilding("Yellow 1");
        yard.RemoveFromBuilding("Red 1");
        yard.DragAndRelease("Red 2", .5f, -2);
        Assert.Equal(.5f, Model.BrickPositions[0].Transform.Position.X, 1e-4f);
    }

    [Fact]
    public void Model_is_not_rebuilt_where_its_lowest_row_would_overhang_the_base()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", 1.5f, -2);
        Assert.False(Brick("Red 1").IsLocked);

        yard.RemoveFromBuilding("Red 1");
        // A tap puts the brick where the whole row fits.
        yard.Play.Tap("Red 1");
        yard.Wait(3);
        Assert.True(Brick("Red 1").IsLocked);
        Assert.InRange(Brick("Red 1").Transform.Position.X, -1.5f, .5f);
    }

    [Fact]
    public void Brick_locks_only_close_to_its_position()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", -.5f, -2);
        yard.DragAndRelease("Red 2", .5f, -2);
        foreach (var (x, isLocked) in new[] { (.78f, false), (.76f, true) })
        {
            Model.RemoveBricks(Brick("Red 2"));
            Brick("Red 2").Transform.Position = new(x, -2, 0);
            Model.AcceptablePlacement(Brick("Red 2"));
            Assert.Equal(isLocked, Brick("Red 2").IsLocked);
        }
    }

    [Fact]
    public void Idle_player_is_shown_the_next_position_and_a_brick_for_it()
    {
        yard.Explode();
        yard.Wait(5.5f);
        Assert.Equal("prompt", yard.TakeEvents());
        Assert.True(yard.Highlighter.IsActive);
        Assert.Equal(Model.BrickPositions[0].Transform.Position, yard.Highlighter.Transform.Position);

        // The first prompt after a drag does not show the highlighter.
        yard.DragAndRelease("Red 1", -.5f, -2);
        Assert.False(yard.Highlighter.IsActive);

        yard.Wait(PromptSeconds);
        Assert.False(yard.Highlighter.IsActive);

        yard.Wait(8);
        Assert.True(yard.Highlighter.IsActive);
        Assert.Equal(Model.BrickPositions[1].Transform.Position, yard.Highlighter.Transform.Position);
        Assert.Equal("prompt, prompt", yard.TakeEvents());
    }

    [Fact]
    public void Taps_on_a_locked_brick_do_not_delay_the_next_prompt()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", -.5f, -2);

        for (int i = 0; i < 4; i++) yard.Wait(2).Play.Tap("Red 1");
        yard.Wait(.5f);

        Assert.Equal("prompt", yard.TakeEvents());
    }

    [Fact]
    public void There_are_no_prompts_during_a_drag()
    {
        yard.Explode();

        yard.Play.Touch("Yellow 1");
        yard.Wait(PromptSeconds);

        Assert.Equal("", yard.TakeEvents());
    }

    [Fact]
    public void Prompts_continue_after_the_app_has_lost_the_focus_during_a_drag()
    {
        yard.Explode();
        yard.BrickYard.DragAndHold(Brick("Yellow 1"), 2, 0);

        World.SetFocus(false);
        World.SetFocus(true);
        yard.Wait(PromptSeconds);

        Assert.Contains("prompt", yard.events);
    }

    [Fact]
    public void Prompts_continue_after_a_brick_has_slipped_away_from_the_finger()
    {
        yard.Explode();
        var finger = yard.Play.Touch("Yellow 2");
        Brick("Yellow 2").DropInPlace();
        yard.events.Clear();

        finger.Lift();
        yard.Wait(PromptSeconds);

        Assert.Contains("prompt", yard.events);
    }

    [Fact]
    public void Taps_rebuild_the_model_and_taps_on_bricks_that_do_not_fit_have_no_effect()
    {
        yard.Explode();
        var startPosition = Brick("Yellow 1").Transform.Position;
        yard.Play.Tap("Yellow 1").Wait(1);
        Assert.Equal(startPosition.X, Brick("Yellow 1").Transform.Position.X, .02f);
        Assert.Equal("", yard.TakeEvents());

        // Only one brick flies at a time, and taps on other bricks have no effect during the flight.
        yard.Play.Tap("Red 2").Tap("Red 1");
        Assert.True(Brick("Red 1").Rigidbody!.IsDynamic);

        yard.Wait(1.2f);
        Assert.True(Brick("Red 2").IsLocked);

        foreach (string name in new[] { "Red 1", "Yellow 2", "Yellow 1" })
        {
            yard.Play.Tap(name).Wait(1.2f);
            Assert.True(Brick(name).IsLocked);
        }
        Assert.Equal("tap, tap, tap, tap, complete, hurray", yard.TakeEvents());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(5)]
    public void Taps_rebuild_the_model_after_random_touches(int seed)
    {
        yard.Explode();
        Pointers.Simulator = new TouchFuzzer(seed);
        yard.Wait(20);
        Pointers.Simulator = null;
        Pointers.CancelAll();
        World.SetFocus(true);
        yard.Wait(6);
        // Takes all misplaced bricks off the building, beginning at the top.
        while (Model.buildComponenets.FirstOrDefault(IsMisplacedOnTop) is { } misplacedBrick) yard.RemoveFromBuilding(misplacedBrick.Name);
        Assert.False(Model.IsBuildComplete);

        for (int i = 0; i < 8 && !Model.IsBuildComplete; i++)
        {
            var nextBrick = Model.buildComponenets.FirstOrDefault(Model.CorrectTapOption);
            if (nextBrick is not null) yard.Play.Tap(nextBrick.Name);
            yard.Wait(3);
        }
        Assert.True(Model.IsBuildComplete);

        static bool IsMisplacedOnTop(FreeBuildKiroBrick brick) => brick.IsClicked && !brick.IsLocked && brick.IsTopBrick();
    }

    [Fact]
    public void Tapped_brick_only_hops_while_another_brick_occupies_its_position()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", -.5f, -2);
        yard.DragAndRelease("Yellow 1", .5f, -2);
        var previous = Brick("Red 2").Transform.Position;
        yard.Play.Tap("Red 2").Wait(.3f);
        Assert.True(Brick("Red 2").Transform.Position.Y > previous.Y + .2f);

        yard.Wait(1.5f);
        Assert.Equal(previous.Y, Brick("Red 2").Transform.Position.Y, .05f);
        Assert.False(Brick("Red 2").IsClicked);
        Assert.Null(Model.TappedBlock);

        yard.RemoveFromBuilding("Yellow 1");
        yard.Play.Tap("Red 2").Wait(1);
        Assert.True(Brick("Red 2").IsLocked);
    }

    [Fact]
    public void Idle_player_is_shown_the_misplaced_brick_if_no_loose_one_fits()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", -.5f, -2);
        yard.DragAndRelease("Red 2", -.5f, -1);
        yard.events.Clear();
        yard.Wait(PromptSeconds);
        Assert.Equal("prompt", yard.TakeEvents());

        // If another brick covers the misplaced brick, the covering brick shows the prompt.
        yard.DragAndRelease("Yellow 1", -.5f, 0);
        yard.events.Clear();
        yard.Wait(PromptSeconds);
        Assert.Equal("prompt", yard.TakeEvents());

        // Two bricks show the prompt: a loose brick that fits, and the brick that occupies its position.
        foreach (string name in new[] { "Yellow 1", "Red 2" }) yard.RemoveFromBuilding(name);
        yard.DragAndRelease("Yellow 1", .5f, -2);
        yard.events.Clear();
        yard.Wait(PromptSeconds);
        Assert.Equal("prompt, prompt", yard.TakeEvents());
    }

    [Fact]
    public void Tapped_brick_falls_if_another_brick_takes_its_position_during_the_flight()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", -.5f, -2);
        yard.DragAndRelease("Red 2", -.5f, -1);
        yard.Play.Tap("Red 2").Wait(.1f);
        Assert.Equal(Brick("Red 2"), Model.TappedBlock);

        Brick("Yellow 1").Rigidbody!.IsDynamic = false;
        Brick("Yellow 1").Transform.Position = new(.5f, -2, 0);
        Brick("Yellow 1").SnapBrick();
        yard.Wait(2);
        Assert.Equal([Brick("Red 1"), Brick("Yellow 1")], BrickBuilding.Instance.AnchoredKiroBricks.Skip(1));

        yard.RemoveFromBuilding("Yellow 1");
        yard.Play.Tap("Red 2").Wait(1);
        Assert.True(Brick("Red 2").IsLocked);
    }

    [Fact]
    public void Flying_brick_locks_although_it_is_tapped_again_and_another_position_comes_next()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", -.5f, -2);
        yard.DragAndRelease("Red 2", .5f, -2);
        yard.Play.Tap("Yellow 1").Wait(.1f);
        Model.RemoveBricks(Brick("Red 2"));
        yard.Play.Tap("Yellow 1");
        Assert.Same(Brick("Yellow 1"), Model.TappedBlock);

        yard.Wait(1.2f);
        Assert.True(Brick("Yellow 1") is { IsLocked: true, Rigidbody.IsDynamic: false });
    }

    [Fact]
    public void Brick_that_has_slipped_out_of_the_model_can_be_played_with_again()
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", -.5f, -2);
        yard.DragAndRelease("Red 2", .5f, -2);
        Brick("Red 2").Transform.Position = new(.5f, -4, 0);
        yard.DragAndRelease("Yellow 1", -.5f, -1);
        yard.Wait(2);
        Assert.Equal(BlueprintTestScene.FrontZ, Brick("Red 2").Transform.Position.Z, 1e-3f);

        yard.Play.Tap("Red 2").Wait(1.2f);
        Assert.True(Brick("Red 2").IsLocked);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Brick_slides_in_from_the_front_below_bricks_that_are_already_in_place(bool isTapped)
    {
        yard.Explode();
        yard.DragAndRelease("Red 1", -.5f, -2);
        // The upper brick stands over a gap, like an arch on one leg.
        Brick("Yellow 2").Rigidbody!.IsDynamic = false;
        Brick("Yellow 2").Transform.Position = new(.5f, -1, 0);
        Brick("Yellow 2").SnapBrick();
        if (isTapped) yard.Play.Tap("Red 2").Wait(1.2f);
        else yard.DragAndRelease("Red 2", .6f, -2.1f);

        Assert.True(Brick("Red 2").IsLocked);
        Assert.True(Brick("Yellow 2").IsLocked);
    }

    [Fact]
    public void Brick_outside_the_view_returns_from_above()
    {
        yard.Explode();
        Brick("Red 1").Transform.Position = new(9, 0, BlueprintTestScene.FrontZ);
        yard.Wait(.1f);
        Assert.Equal("bang", yard.TakeEvents());
        Assert.InRange(Brick("Red 1").Transform.Position.X, -4, 4);

        yard.Wait(2);
        Assert.True(Brick("Red 1") is { Interactable: true, IsAlive: true });
    }

    [Fact]
    public void Brick_that_is_released_behind_a_panel_returns_from_above()
    {
        yard.Explode();
        yard.IsPanelEverywhere = true;
        yard.DragAndRelease("Red 2", -.5f, -2);
        yard.IsPanelEverywhere = false;
        Assert.Equal("bang", yard.TakeEvents());
        Assert.Equal(["Base"], yard.BrickYard.AnchoredNames);

        yard.Wait(2).DragAndRelease("Red 2", -.5f, -2);
        Assert.True(Brick("Red 2").IsLocked);
    }

    [Fact]
    public void Returning_brick_that_snaps_to_the_building_in_flight_stays_there()
    {
        yard.Explode();
        Brick("Red 1").OffScreen();
        yard.Wait(.1f);

        Brick("Red 1").Transform.Position = new(.5f, -2, 0);
        Brick("Red 1").SnapBrick();
        yard.Wait(.5f);

        Assert.False(Brick("Red 1").Rigidbody!.IsDynamic);
    }

    [Fact]
    public void Brick_with_an_alternative_hole_snaps_only_to_the_alternative_peg() => AssertSnapsAt<AlternativeSnapHolePlasticBrick>(2);

    [Fact]
    public void Brick_with_an_alternative_hole_and_peg_snaps_only_to_the_alternative_peg() =>
        AssertSnapsAt<AlternativeSnapHoleAndPegPlasticBrick>(2);

    [Fact]
    public void Normal_brick_snaps_only_to_the_normal_peg() => AssertSnapsAt<KiroPlasticBrick>(1);

    /// <summary>
    /// Asserts the height at which a brick snaps onto another brick, whose normal peg is at a height of 1 and whose alternative peg is at a
    /// height of 2.
    /// </summary>
    void AssertSnapsAt<TBrick>(float expectedHeight) where TBrick : KiroBrick, new()
    {
        var model = new SceneObject(name: "Other").Add<BuildBlueprint>().Transform;
        var lowBrick = BrickTestScene.AddBrick<AlternativeSnapPegPlasticBrick>("Low", 0, 0, parent: model, configure: brick =>
            brick.alternatePegs = [brick.Object.AddChild("Second peg", new(0, 2, 0)).Transform]);
        var brick = BrickTestScene.AddBrick<TBrick>("Brick", 4, 0, parent: model);

        yard.Wait(Time.FrameSeconds);
        yard.BrickYard.Building.AnchorBrick(lowBrick);
        Assert.Equal(expectedHeight, brick.GetSnappingPegAndHolePair(new(0, 1.5f, 0))?.SnapPosition.Y);
    }

    [Fact]
    public void Model_can_be_reset_and_rebuilt_again()
    {
        yard.Explode();
        foreach (string name in new[] { "Red 2", "Red 1", "Yellow 2", "Yellow 1" }) yard.Play.Tap(name).Wait(1.2f);
        Model.CheckRemoveOldBuild();
        Model.BuildReset();
        yard.BrickYard.Building.AnchoredKiroBricks.Add(yard.BrickYard.Base);
        Assert.All(Model.buildComponenets, brick => Assert.Same(Model.Transform, brick.Transform.Parent));

        Model.Initialize(yard);
        yard.Wait(1);
        Model.ExplodeBlocks();
        yard.Wait(.5f).Play.Tap("Red 1").Wait(.1f);
        Assert.Null(Model.buildComponenets[^1].Transform.Parent);

        yard.Wait(4).events.Clear();
        Assert.Equal(4, Model.BrickPositions.Count);

        foreach (string name in new[] { "Red 2", "Red 1", "Yellow 2", "Yellow 1" }) yard.Play.Tap(name).Wait(1.2f);
        Assert.Equal("tap, tap, tap, tap, complete, hurray", yard.TakeEvents());
    }
}
