using Mobbi;
using static Toybox.Framework.Tests.FlatTestScene;

namespace Toybox.Framework.Tests;

public sealed class BlueprintTests
{
    readonly ModelYard yard = new();

    BuildBlueprint Model => yard.Model;

    KiroPlasticBrick this[string name] => yard[name];

    [Fact]
    public void It_grows_marks_its_spots_row_by_row_and_flies_apart_from_the_top()
    {
        Assert.Equal(["Red 1_Marker", "Red 2_Marker", "Yellow 1_Marker", "Yellow 2_Marker"],
            Model.BrickPositions.Select(marker => marker.Name));
        Assert.Equal(1, Model.Transform.LocalScale.X);
        yard.Play.Release(yard.BrickYard.Carry(this["Yellow 2"], 4, 0));
        Assert.Equal(new(.5f, -1, 0), this["Yellow 2"].Transform.Position);

        Model.ExplodeBlocks();
        Model.ExplodeBlocks();
        var left = new List<string>();
        for (int frame = 0; !Model.FullyExploded; frame++)
        {
            if (frame == 85) Assert.Empty(left);
            yard.Run(Time.FrameSeconds);
            foreach (var brick in Model.buildComponenets)
                if (brick.Transform.Parent is null && !left.Contains(brick.Name)) left.Add(brick.Name);
        }
        Assert.Equal(["Yellow 2", "Yellow 1", "Red 2", "Red 1"], left);
        Assert.Equal("bang, bang, bang, bang", yard.TakeEvents());
        yard.Run(2);
        Assert.All(Model.buildComponenets, brick =>
        {
            Assert.True(brick is { Interactable: true, IsClicked: false, Rigidbody.IsDynamic: true });
            Assert.Equal(ModelYard.FrontZ, brick.Transform.Position.Z, 1e-3f);
        });
        Assert.Equal(4, yard.BrickYard.LooseNames.Count());
    }

    [Fact]
    public void A_tap_on_the_model_ends_the_wait_but_not_at_once()
    {
        Model.ExplodeBlocks();
        yard.Run(.2f).Play.Tap("Red 1");
        yard.Run(.3f);
        Assert.NotNull(this["Yellow 2"].Transform.Parent);
        yard.Play.Tap("Red 1").Wait(.1f);
        Assert.Null(this["Yellow 2"].Transform.Parent);
    }

    [Fact]
    public void Rebuilt_in_any_place_it_is_complete()
    {
        yard.Explode();
        // Look-alikes may change places, and the model goes where the first one is put.
        yard.Put("Red 2", .5f, -2);
        Assert.True(this["Red 2"].IsLocked);
        Assert.Equal(.5f, Model.BrickPositions[0].Transform.Position.X, 1e-4f);
        yard.Put("Yellow 1", .5f, -1);
        yard.Put("Yellow 2", 1.5f, -2);
        Assert.False(this["Yellow 2"].IsLocked);
        Assert.Equal(2, Model.CorrectBricks.Count);
        yard.TakeOff("Yellow 2");
        yard.Put("Red 1", 1.5f, -2);
        Assert.Equal("", yard.TakeEvents());
        yard.Put("Yellow 2", 1.5f, -1);
        Assert.Equal("complete, hurray", yard.TakeEvents());
        Assert.True(Model.IsBuildComplete);
        Assert.All(Model.BrickPositions,
            marker => Assert.True(marker.IsLocked && marker.LockedBrick!.LockedPosition == marker.LockedBrick));

        // Done is done.
        yard.Put("Yellow 2", 4, 0);
        Assert.Equal(new(1.5f, -1, 0), this["Yellow 2"].Transform.Position);
    }

    [Fact]
    public void One_like_the_first_further_left_moves_the_whole_model_there()
    {
        yard.Explode();
        yard.Put("Red 1", .5f, -2);
        yard.Put("Yellow 1", .5f, -1);
        Assert.Equal(2, Model.CorrectBricks.Count);
        yard.Put("Red 2", -.5f, -2);
        Assert.Equal(-.5f, Model.BrickPositions[0].Transform.Position.X, 1e-4f);
        Assert.Equal(["Red 1", "Red 2", "Yellow 1"], Model.CorrectBricks.Select(brick => brick.Name).Order());
        Assert.Same(this["Yellow 1"], Model.BrickPositions[3].LockedBrick);

        // Without the first one the place is open again.
        yard.TakeOff("Yellow 1");
        yard.TakeOff("Red 1");
        yard.Put("Red 2", .5f, -2);
        Assert.Equal(.5f, Model.BrickPositions[0].Transform.Position.X, 1e-4f);
    }

    [Fact]
    public void It_is_not_rebuilt_where_its_lowest_row_would_hang_over_the_edge()
    {
        yard.Explode();
        yard.Put("Red 1", 1.5f, -2);
        Assert.False(this["Red 1"].IsLocked);
        yard.TakeOff("Red 1");
        // A tap finds room for both.
        yard.Play.Tap("Red 1");
        yard.Run(3);
        Assert.True(this["Red 1"].IsLocked);
        Assert.InRange(this["Red 1"].Transform.Position.X, -1.5f, .5f);
    }

    [Fact]
    public void A_brick_locks_within_a_quarter_of_its_spot()
    {
        yard.Explode();
        yard.Put("Red 1", -.5f, -2);
        yard.Put("Red 2", .5f, -2);
        foreach (var (x, isLocked) in new[] { (.78f, false), (.76f, true) })
        {
            Model.RemoveBricks(this["Red 2"]);
            this["Red 2"].Transform.Position = new(x, -2, 0);
            Model.AcceptablePlacement(this["Red 2"]);
            Assert.Equal(isLocked, this["Red 2"].IsLocked);
        }
    }

    [Fact]
    public void A_child_who_does_nothing_is_shown_the_next_spot_and_a_brick_for_it()
    {
        yard.Explode();
        yard.Run(5.5f);
        Assert.Equal("prompt", yard.TakeEvents());
        Assert.True(yard.Highlighter.IsActive);
        Assert.Equal(Model.BrickPositions[0].Transform.Position, yard.Highlighter.Transform.Position);

        // Who drags needs no highlighter, at first.
        yard.Put("Red 1", -.5f, -2);
        Assert.False(yard.Highlighter.IsActive);
        yard.Run(8.5f);
        Assert.False(yard.Highlighter.IsActive);
        yard.Run(8);
        Assert.True(yard.Highlighter.IsActive);
        Assert.Equal(Model.BrickPositions[1].Transform.Position, yard.Highlighter.Transform.Position);
        Assert.Equal("prompt, prompt", yard.TakeEvents());

        // Whoever pats one that stands right waits neither for ever nor anew.
        for (int i = 0; i < 4; i++) yard.Run(2).Play.Tap("Red 1");
        yard.Run(.5f);
        Assert.Equal("prompt", yard.TakeEvents());

        // Nobody is asked to play while playing.
        int pointerId = yard.Play.Press("Yellow 1");
        yard.Run(9);
        Assert.Equal("", yard.TakeEvents());
        yard.Play.Release(pointerId);

        // Nor is a child forgotten who has left the app with a brick in the hand.
        yard.BrickYard.Carry(this["Yellow 1"], 2, 0);
        World.SetFocus(false);
        World.SetFocus(true);
        yard.Run(8.5f);
        Assert.Contains("prompt", yard.events);

        // Nor one whose brick has slipped away from under the finger.
        pointerId = yard.Play.Press("Yellow 2");
        this["Yellow 2"].DropInPlace();
        yard.events.Clear();
        yard.Play.Release(pointerId);
        yard.Run(8.5f);
        Assert.Contains("prompt", yard.events);
    }

    [Fact]
    public void Taps_alone_rebuild_it_and_those_on_other_bricks_do_nothing()
    {
        yard.Explode();
        var yellow = this["Yellow 1"].Transform.Position;
        yard.Play.Tap("Yellow 1").Wait(1);
        Assert.Equal(yellow.X, this["Yellow 1"].Transform.Position.X, .02f);
        Assert.Equal("", yard.TakeEvents());
        // One at a time: meanwhile another one is not held up.
        yard.Play.Tap("Red 2").Tap("Red 1");
        Assert.True(this["Red 1"].Rigidbody!.IsDynamic);
        yard.Run(1.2f);
        Assert.True(this["Red 2"].IsLocked);
        foreach (string name in new[] { "Red 1", "Yellow 2", "Yellow 1" })
        {
            yard.Play.Tap(name).Wait(1.2f);
            Assert.True(this[name].IsLocked);
        }
        Assert.Equal("tap, tap, tap, tap, complete, hurray", yard.TakeEvents());
    }

    [Theory, InlineData(1), InlineData(2), InlineData(3), InlineData(5)]
    public void Whatever_a_child_did_before_taps_rebuild_it(int seed)
    {
        yard.Explode();
        Pointers.Simulator = new TouchFuzzer(seed);
        yard.Run(20);
        Pointers.Simulator = null;
        Pointers.CancelAll();
        World.SetFocus(true);
        yard.Run(6);
        // Off with all that stands wrong, from the top.
        while (Model.buildComponenets.FirstOrDefault(static brick => brick is { IsClicked: true, IsLocked: false } && brick.IsTopBrick())
            is { } astray)
            yard.TakeOff(astray.Name);
        Assert.False(Model.IsBuildComplete);
        for (int i = 0; i < 8 && !Model.IsBuildComplete; i++)
        {
            if (Model.buildComponenets.FirstOrDefault(Model.CorrectTapOption) is { } next) yard.Play.Tap(next.Name);
            yard.Run(3);
        }
        Assert.True(Model.IsBuildComplete);
    }

    [Fact]
    public void Where_something_else_stands_a_tapped_brick_only_hops()
    {
        yard.Explode();
        yard.Put("Red 1", -.5f, -2);
        yard.Put("Yellow 1", .5f, -2);
        var previous = this["Red 2"].Transform.Position;
        yard.Play.Tap("Red 2").Wait(.3f);
        Assert.True(this["Red 2"].Transform.Position.Y > previous.Y + .2f);
        yard.Run(1.5f);
        Assert.Equal(previous.Y, this["Red 2"].Transform.Position.Y, .05f);
        Assert.False(this["Red 2"].IsClicked);
        Assert.Null(Model.TappedBlock);
        yard.TakeOff("Yellow 1");
        yard.Play.Tap("Red 2").Wait(1);
        Assert.True(this["Red 2"].IsLocked);
    }

    [Fact]
    public void An_idle_child_is_shown_which_brick_stands_wrong_when_no_loose_one_fits()
    {
        yard.Explode();
        yard.Put("Red 1", -.5f, -2);
        yard.Put("Red 2", -.5f, -1);
        yard.events.Clear();
        yard.Run(8.5f);
        Assert.Equal("prompt", yard.TakeEvents());
        // And what has to go before it can be taken.
        yard.Put("Yellow 1", -.5f, 0);
        yard.events.Clear();
        yard.Run(8.5f);
        Assert.Equal("prompt", yard.TakeEvents());
        // And, beside the loose one that hops, what stands where that belongs.
        foreach (string name in new[] { "Yellow 1", "Red 2" }) yard.TakeOff(name);
        yard.Put("Yellow 1", .5f, -2);
        yard.events.Clear();
        yard.Run(8.5f);
        Assert.Equal("prompt, prompt", yard.TakeEvents());
    }

    [Fact]
    public void A_brick_of_the_building_whose_spot_is_taken_while_it_flies_there_falls_and_can_be_played_with()
    {
        yard.Explode();
        yard.Put("Red 1", -.5f, -2);
        yard.Put("Red 2", -.5f, -1);
        yard.Play.Tap("Red 2").Wait(.1f);
        Assert.Equal(this["Red 2"], Model.TappedBlock);
        this["Yellow 1"].Rigidbody!.IsDynamic = false;
        this["Yellow 1"].Transform.Position = new(.5f, -2, 0);
        this["Yellow 1"].SnapBrick();
        yard.Run(2);
        Assert.Equal([this["Red 1"], this["Yellow 1"]], BrickBuilding.Instance.AnchoredKiroBricks.Skip(1));
        yard.TakeOff("Yellow 1");
        yard.Play.Tap("Red 2").Wait(1);
        Assert.True(this["Red 2"].IsLocked);
    }

    [Fact]
    public void A_brick_that_is_patted_on_its_way_stands_firm_although_another_one_comes_next_by_then()
    {
        yard.Explode();
        yard.Put("Red 1", -.5f, -2);
        yard.Put("Red 2", .5f, -2);
        yard.Play.Tap("Yellow 1").Wait(.1f);
        Model.RemoveBricks(this["Red 2"]);
        yard.Play.Tap("Yellow 1");
        Assert.Same(this["Yellow 1"], Model.TappedBlock);
        yard.Run(1.2f);
        Assert.True(this["Yellow 1"] is { IsLocked: true, Rigidbody.IsDynamic: false });
    }

    [Fact]
    public void A_brick_that_has_slipped_out_of_the_model_can_be_played_with_again()
    {
        yard.Explode();
        yard.Put("Red 1", -.5f, -2);
        yard.Put("Red 2", .5f, -2);
        this["Red 2"].Transform.Position = new(.5f, -4, 0);
        yard.Put("Yellow 1", -.5f, -1);
        yard.Run(2);
        Assert.Equal(ModelYard.FrontZ, this["Red 2"].Transform.Position.Z, 1e-3f);
        yard.Play.Tap("Red 2").Wait(1.2f);
        Assert.True(this["Red 2"].IsLocked);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Below_what_stands_already_a_brick_slides_in_from_the_front(bool byTap)
    {
        yard.Explode();
        yard.Put("Red 1", -.5f, -2);
        // As an arch that stands on one leg.
        this["Yellow 2"].Rigidbody!.IsDynamic = false;
        this["Yellow 2"].Transform.Position = new(.5f, -1, 0);
        this["Yellow 2"].SnapBrick();
        if (byTap) yard.Play.Tap("Red 2").Wait(1.2f);
        else yard.Put("Red 2", .6f, -2.1f);
        Assert.True(this["Red 2"].IsLocked);
        Assert.True(this["Yellow 2"].IsLocked);
    }

    [Fact]
    public void Lost_bricks_come_back_from_above()
    {
        yard.Explode();
        this["Red 1"].Transform.Position = new(9, 0, ModelYard.FrontZ);
        yard.Run(.1f);
        Assert.Equal("bang", yard.TakeEvents());
        Assert.InRange(this["Red 1"].Transform.Position.X, -4, 4);
        yard.Run(2);
        Assert.True(this["Red 1"] is { Interactable: true, IsAlive: true });

        yard.IsPanelEverywhere = true;
        yard.events.Clear();
        yard.Put("Red 2", -.5f, -2);
        yard.IsPanelEverywhere = false;
        Assert.Equal("bang", yard.TakeEvents());
        Assert.Equal(["Base"], yard.BrickYard.AnchoredNames);
        yard.Run(2).Put("Red 2", -.5f, -2);
        Assert.True(this["Red 2"].IsLocked);

        // Caught in the air and put down at once, it stands.
        this["Red 1"].OffScreen();
        yard.Run(.1f);
        this["Red 1"].Transform.Position = new(.5f, -2, 0);
        this["Red 1"].SnapBrick();
        yard.Run(.5f);
        Assert.False(this["Red 1"].Rigidbody!.IsDynamic);
    }

    [Theory]
    [InlineData(typeof(AlternativeSnapHolePlasticBrick), 1f)]
    [InlineData(typeof(AlternativeSnapHoleAndPegPlasticBrick), 1f)]
    [InlineData(typeof(KiroPlasticBrick), 0f)]
    public void Some_bricks_sit_only_on_the_second_pegs_of_others(Type type, float expected)
    {
        var model = new SceneObject("Other").Add<BuildBlueprint>().Transform;
        var low = BrickYard.AddBrick<AlternativeSnapPegPlasticBrick>("Low", 0, 0, parent: model, configure: brick =>
            brick.alternatePegs = [brick.Object.AddChild("Second peg", new(0, 2, 0)).Transform]);
        KiroBrick brick = type == typeof(KiroPlasticBrick) ? BrickYard.AddBrick<KiroPlasticBrick>("Brick", 4, 0, parent: model)
            : type == typeof(AlternativeSnapHolePlasticBrick)
                ? BrickYard.AddBrick<AlternativeSnapHolePlasticBrick>("Brick", 4, 0, parent: model)
            : BrickYard.AddBrick<AlternativeSnapHoleAndPegPlasticBrick>("Brick", 4, 0, parent: model);
        yard.Run(Time.FrameSeconds);
        yard.BrickYard.Building.AnchorBrick(low);
        Assert.Equal(1 + expected, brick.GetSnappingPegAndHolePair(new(0, 1.5f, 0))?.SnapSpot.Y);
    }

    [Fact]
    public void It_can_be_played_again()
    {
        yard.Explode();
        foreach (string name in new[] { "Red 2", "Red 1", "Yellow 2", "Yellow 1" }) yard.Play.Tap(name).Wait(1.2f);
        Model.CheckRemoveOldBuild();
        Model.BuildReset();
        yard.BrickYard.Building.AnchoredKiroBricks.Add(yard.BrickYard.Base);
        Assert.All(Model.buildComponenets, brick => Assert.Same(Model.Transform, brick.Transform.Parent));
        Model.Initialize(yard);
        yard.Run(1);
        Model.ExplodeBlocks();
        yard.Run(.5f).Play.Tap("Red 1").Wait(.1f);
        Assert.Null(Model.buildComponenets[^1].Transform.Parent);
        yard.Run(4).events.Clear();
        Assert.Equal(4, Model.BrickPositions.Count);
        foreach (string name in new[] { "Red 2", "Red 1", "Yellow 2", "Yellow 1" }) yard.Play.Tap(name).Wait(1.2f);
        Assert.Equal("tap, tap, tap, tap, complete, hurray", yard.TakeEvents());
    }
}
