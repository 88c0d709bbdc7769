using Mobbi;
using Mobbi.CreativeBuilding;

namespace Toybox.Activities.Tests;

/// <summary>Plays the whole game as a child would.</summary>
public sealed class BookTests
{
    PlaySession play;

    public BookTests()
    {
        CreativeBuildingSet.Register();
        play = PlaySession.Open(CreativeBuildingSet.SceneName);
    }

    static FreeBuildController Game => FreeBuildController.Instance!;

    static ReferencePanel Panel => ReferencePanel.Instance!;

    static FreeBuildLevelTransition View => Scenes.FindFirst<FreeBuildLevelTransition>()!;

    static BuildBlueprint Level => Game.buildBlueprints[Game.CurrentLevel - 1];

    static BuildBlueprint Model => Level is MultipleBuildBlueprints { IsBuildComplete: false } several ? several.Next : Level;

    static CollectableObject Stars => Game.starCollector!;

    int EarnedStars => Stars.collectables.CollectedObjects.Count(static star => star.Object.IsActive);

    // Looks at the picture, sends it away, and waits until all bricks lie there.
    void TakeApart()
    {
        play.Run(2);
        Assert.True(Panel.IsEnlarged);
        play.Tap(Screen.Size / 2).RunUntil(() => Model.FullyExploded).Run(3);
    }

    static (PositionMarker Spot, FreeBuildKiroBrick Brick) Next()
    {
        var spot = Model.BrickPositions[Model.GetTapPosition()];
        return (spot, spot.AcceptableBrick!.SimilarBlocks.Find(static brick => !brick.IsLocked)!);
    }

    // As if a finger had let it go there.
    static void Put(FreeBuildKiroBrick brick, Vector3 position)
    {
        brick.Rigidbody!.IsDynamic = false;
        brick.Transform.Position = position;
        brick.BrickInvitationLocked(brick);
        Model.AcceptablePlacement(brick);
    }

    void OpenModel(string pack, int page)
    {
        play = PlaySession.Open(pack);
        TakeApart();
        for (int i = 0; i < page; i++)
        {
            while (!Model.IsBuildComplete) TapNext();
            play.Run(5).Tap("Next arrow");
            TakeApart();
        }
    }

    void TapNext()
    {
        var (_, brick) = Next();
        brick.Click();
        play.RunUntil(() => brick.IsLocked, 3).Run(.2f);
    }

    [Fact]
    public void A_model_is_taken_apart_and_dragged_together_for_a_star()
    {
        TakeApart();
        int bricks = Model.buildComponenets.Length;
        for (int i = 0; i < bricks; i++)
        {
            Assert.Equal((i, 0), (Model.CorrectBricks.Count, EarnedStars));
            var (spot, brick) = Next();
            string name = brick.Object.Name;
            brick.Object.Name = "The next brick";
            int pointerId = play.Press("The next brick");
            var grip = Pointers.Fingers[0].Position - Camera.Main!.ToScreen(brick.Transform.Position).AsVector2();
            // Small hands are half a peg off.
            var target = Camera.Main.ToScreen(spot.Transform.Position).AsVector2() + grip + new Vector2(18, 14);
            play.Move(pointerId, target).Run(.3f).Release(pointerId).Run(.3f);
            brick.Object.Name = name;
        }
        Assert.True(Game.BuildComplete);
        play.Run(5);
        Assert.Equal(1, EarnedStars);
        Assert.True(Panel.nextArrow.Object.IsActive);
    }

    [Fact]
    public void All_models_can_be_built_and_then_looked_at_again()
    {
        int dances = 0;
        Stars.OnCelebrationEvent += () => dances++;
        foreach (var model in Game.buildBlueprints)
        {
            TakeApart();
            Assert.Same(model, Model);
            while (!model.IsBuildComplete)
            {
                // The last star of all finds the panel open.
                if (Game.CurrentLevel == Game.MaxLevel && model.CorrectBricks.Count == model.buildComponenets.Length - 1) Panel.OnTap();
                TapNext();
            }
            play.Run(5);
            if (model != Game.buildBlueprints[^1]) play.Tap("Next arrow");
        }
        Assert.Equal((true, 1), (Game.LevelComplete, dances));
        play.RunUntil(() => !Stars.IsCelebrating).Run(5);
        Assert.Equal(0, Panel.Transform.LocalScale.X);

        play.Tap("Previous arrow").Run(2);
        int last = Game.MaxLevel - 1;
        Assert.Equal((last - 1, (last - 1) * 15f), (View.CurrentNavigatedLevel, Camera.Main!.Transform.Position.X));

        // After a while the last one can be built once more, wherever the child is.
        play.Run(6).Tap("Panel");
        Assert.False(Game.buildBlueprints[^1].IsBuildComplete);
        TakeApart();
        Assert.Equal((last * 15f, last + 1), (Camera.Main.Transform.Position.X, Game.CurrentLevel));
        // There is nothing to go on to meanwhile.
        Assert.False(Panel.nextArrow.Object.IsActive);
        Panel.RightArrowPointerDown();
        Panel.RightArrowPointerUp();
        Assert.Equal(last, View.CurrentNavigatedLevel);
        while (!Model.IsBuildComplete) TapNext();
        play.Run(5);
        Assert.Equal(1, EarnedStars);
    }

    [Theory]
    [InlineData("Puzzle_Summer", 0)]
    [InlineData("Puzzle_Summer", 3)]
    [InlineData("Puzzle_Boo", 0)]
    [InlineData("Puzzle_Boo", 2)]
    public void A_small_model_is_built_beside_the_first_wherever_that_stands_and_both_stay_on_their_page(string pack, int pegsAside)
    {
        play = PlaySession.Open(pack);
        TakeApart();
        var level = (MultipleBuildBlueprints)Level;
        var first = level.multipleBuildBlueprints[0];
        var second = level.multipleBuildBlueprints[1];
        Put(Next().Brick, first.BrickPositions[0].Transform.Position.Add(x: pegsAside * Grid.PegSpacing));
        while (!first.IsBuildComplete) TapNext();
        Assert.False(Game.BuildComplete);
        play.RunUntil(() => second.FullyExploded).Run(3);
        while (!level.IsBuildComplete) TapNext();
        Assert.True(Game.BuildComplete);
        Assert.Equal(first.buildComponenets.Length, first.CorrectBricks.Count);
        play.Run(5).Tap("Next arrow").Run(3);
        Assert.Equal(2, Game.CurrentLevel);
        Assert.All(first.buildComponenets.Concat(second.buildComponenets),
            brick => Assert.Same(level.Transform, brick.Transform.Parent!.Parent));
    }

    [Fact]
    public void Only_the_open_page_is_seen_in_a_wide_picture()
    {
        Screen.Resize(1680, 720);
        var first = Game.buildBlueprints[0];
        var second = Game.buildBlueprints[1];
        TakeApart();
        Assert.Equal((true, false), (first.newBase!.Object.IsActive, second.newBase!.Object.IsActive));
        while (!first.IsBuildComplete) TapNext();
        play.Run(5).Tap("Next arrow");
        TakeApart();
        Assert.Equal((false, false, true), (first.Object.IsActive, first.newBase.Object.IsActive, second.newBase.Object.IsActive));

        // What is half built waits where it is.
        Panel.LeftArrowPointerDown();
        Panel.LeftArrowPointerUp();
        play.Run(3);
        Assert.True(first.Object.IsActive && first.newBase.Object.IsActive && second.newBase.Object.IsActive);
    }

    [Fact]
    public void Who_is_carried_off_to_another_page_comes_back()
    {
        OpenModel("Puzzle_Animals", 1);
        while (!Model.IsBuildComplete) TapNext();
        int pointerId = play.Run(5).Press("Farmer");
        play.Move(pointerId, Screen.Size / 2).Tap("Previous arrow").Run(2).Release(pointerId).Run(2);
        var farmer = play.Find("Farmer").Transform;
        Assert.InRange(farmer.Position.X, -5, 5);
        play.Tap("Next arrow").Run(10);
        Assert.InRange(Camera.Main!.ToScreen(farmer.Position).X, 0, Screen.Width);
    }

    [Fact]
    public void Who_stands_at_the_edge_of_a_page_folds_away_with_it_and_is_there_again_when_it_opens()
    {
        TakeApart();
        while (!Model.IsBuildComplete) TapNext();
        // The next page has a perch there.
        play.Run(5).Drag("cat", new Vector3(9.1f, 1, Sitters.WalkZ)).Run(3);
        var cat = play.Find("cat");
        Assert.Equal(0, cat.Transform.Position.Y, 1e-3f);
        play.Tap("Next arrow").Run(3);
        Assert.False(cat.IsActiveInHierarchy);
        TakeApart();
        while (!Model.IsBuildComplete) TapNext();
        play.Run(5).Tap("Previous arrow").Run(5).TouchPointOf("cat");
    }

    [Fact]
    public void Who_is_on_a_page_that_folds_before_it_has_risen_is_as_large_as_before()
    {
        OpenModel("Puzzle_Animals", 1);
        while (!Model.IsBuildComplete) TapNext();
        var farmer = play.Run(5).Find("Farmer").Transform;
        float size = farmer.Scale.X;
        int pointerId = play.Press("Farmer");
        play.Move(pointerId, Screen.Size / 2).Tap("Previous arrow").Run(3);

        play.Tap("Next arrow").Run(.2f).Release(pointerId).Run(.1f).Tap("Previous arrow").Run(3).Tap("Next arrow").Run(4);

        Assert.Equal(size, farmer.Scale.X, 1e-2f);
    }

    [Fact]
    public void Who_sits_on_a_model_gets_off_when_the_next_one_begins()
    {
        TakeApart();
        while (!Model.IsBuildComplete) TapNext();
        var person = (HumanBrick)BrickBuilding.Instance.humanBricks[1];
        var seat = Model.buildComponenets[^1].Object.AddChild("Seat", new(0, 1, 0)).Add<BaseSnapPeg>();
        person.AttachToBaseSnapPeg(seat);
        BrickBuilding.Instance.AnchorBrick(person);
        play.Run(5);
        Game.NewBuild();
        Game.NewBuild();
        Assert.Equal((2, null), (Game.CurrentLevel, person.SnapPeg));
        play.Run(1);
        Assert.Equal(0, person.Transform.Position.Y, 1e-3f);
    }

    [Fact]
    public void The_picture_has_room_for_whoever_sits_at_the_top_of_a_tall_model()
    {
        OpenModel("Puzzle_Wild", 0);
        while (!Model.IsBuildComplete) TapNext();
        play.Run(5);
        var eye = Camera.Main!.Transform;
        var near = eye.Position;
        var person = (HumanBrick)BrickBuilding.Instance.humanBricks[1];
        person.AttachToBaseSnapPeg(BrickBuilding.Instance.SnapPegsForHuman.MaxBy(static seat => seat.Transform.Position.Y)!);
        play.Run(2);
        Assert.InRange(Camera.Main.ToScreen(person.Transform.Position.Add(y: Sitters.Height)).Y, Screen.Height * .7f, Screen.Height * .9f);

        person.JumpOff();
        play.Run(3);
        Assert.Equal(0, Vector3.Distance(near, eye.Position), .1f);
    }

    [Fact]
    public void What_stands_in_the_way_of_the_next_brick_comes_down_by_itself()
    {
        TakeApart();
        var belly = Model.buildComponenets[0];
        var head = Model.buildComponenets.First(static brick => brick.Name.Contains("head"));
        Put(head, Model.BrickPositions[0].Transform.Position);
        belly.Click();
        play.Run(2);
        Assert.False(belly.IsLocked);
        play.RunUntil(() => !BrickBuilding.Instance.AnchoredKiroBricks.Contains(head), 60).Run(2);
        TapNext();
        Assert.True(belly.IsLocked);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void A_brick_that_is_one_peg_off_comes_down_and_only_what_it_carries_comes_along(int wrong)
    {
        // The duck's tail is its third brick; the head is its fourth, and carries the hat.
        TakeApart();
        var bricks = Model.buildComponenets;
        for (int i = 0; i < bricks.Length; i++)
            Put(bricks[i],
                Model.BrickPositions[i].Transform.Position.Add(x: i != wrong ? 0 : wrong == 2 ? Grid.PegSpacing : -Grid.PegSpacing));
        Assert.False(Game.BuildComplete);
        play.Run(5);
        Assert.Equal(bricks.Where((_, i) => wrong == 2 ? i != 2 : i < 3), bricks.Where(static brick => brick.IsLocked));
        Assert.Contains(bricks[wrong], BrickBuilding.Instance.LooseBricks);
        play.Run(2);
        while (!Model.IsBuildComplete) TapNext();
    }

    [Fact]
    public void The_layers_of_a_cake_go_in_any_order()
    {
        OpenModel("Puzzle_Cakes", 2);
        TapNext();
        foreach (var layer in Model.buildComponenets.OfType<MultiSolutionFreeBuildKiroBrick>().Reverse()) play.Tap(layer.Name).Run(1);
        Assert.Equal(4, Model.CorrectBricks.Count);
    }

    [Fact]
    public void Candles_hold_only_on_the_top_of_the_cake()
    {
        OpenModel("Puzzle_Cakes", 4);
        var candle = Model.buildComponenets[^1];
        Assert.Null(candle.GetSnappingPegAndHolePair(Model.BrickPositions[0].Transform.Position));
        while (Next().Brick is not FreeBuildAlternateSnapHoleBrick) TapNext();
        Assert.NotNull(candle.GetSnappingPegAndHolePair(Model.BrickPositions[^1].Transform.Position));
    }

    [Fact]
    public void The_bricks_of_the_number_puzzles_count_in_the_order_in_which_they_are_built()
    {
        OpenModel("Puzzle_Numbers", 0);
        Assert.All(Game.buildBlueprints, static model => Assert.Equal(Enumerable.Range(1, model.buildComponenets.Length),
            model.buildComponenets.Select(static brick => brick.Get<FreeBuildBlockWithNumber>()!.number)));
        var brick = Next().Brick;
        play.Tap(brick.Name);
        Assert.True(brick.Get<SoundSource>()!.IsPlaying);
    }

    [Fact]
    public void The_ways_out_lie_over_the_large_picture_and_whoever_comes_back_finds_all_as_it_was()
    {
        play.Run(2);
        Assert.True(Panel.IsEnlarged);
        // It is a fault if something lies over it.
        play.TouchPointOf("Home");
        TakeApart();
        TapNext();
        play.Tap("Doorway").Run(1);
        var building = Scenes.FindFirst<FreeBuilding>()!;
        play.Tap("Vacuum").Run(3).Drag("Wheels in the menu", onto: "Base").Run(1);
        Assert.Equal(2, building.AnchoredKiroBricks.Count);
        play.Tap("Doorway").Run(1);
        Assert.Equal((Game.Object.Scene, 1), (Scenes.Shown, Model.CorrectBricks.Count));
        play.Tap("Doorway").Run(1);
        Assert.Equal(2, building.AnchoredKiroBricks.Count);
    }

    [Fact]
    public void Whoever_goes_home_is_not_followed_by_the_place_behind_the_door()
    {
        Scenes.Load("Puzzle_Bath");
        Scenes.FindFirst<Doorway>()!.GoThrough();
        play.Run(1);
        Assert.Equal("Puzzle_Bath", Assert.Single(Scenes.Loaded).Name);
    }

    [Fact]
    public void The_panel_answers_only_where_the_newest_model_stands_and_arrows_only_to_taps()
    {
        TakeApart();
        Panel.OnTap();
        Panel.OnTap();
        play.Run(.5f);
        Assert.True(Panel.IsEnlarged);
        Panel.OnTap();
        play.Run(.5f);
        while (!Model.IsBuildComplete) TapNext();
        play.Run(5).Hold("Next arrow", 1.2f).Run(1);
        Assert.Equal((1, 0), (Game.CurrentLevel, View.CurrentNavigatedLevel));

        TakeApartAfterArrow();
        while (!Model.IsBuildComplete) TapNext();
        play.Run(5).Tap("Previous arrow").Run(2);
        Panel.OnTap();
        Assert.Equal((0, false), (View.CurrentNavigatedLevel, Panel.IsEnlarged));
        // Back at the newest one nothing begins anew.
        play.Tap("Next arrow").Run(2);
        Assert.Equal((2, 1, false), (Game.CurrentLevel, View.CurrentNavigatedLevel, Panel.IsEnlarged));

        void TakeApartAfterArrow()
        {
            play.Tap("Next arrow");
            TakeApart();
        }
    }

    [Fact]
    public void The_bricks_of_a_page_lie_on_it_even_if_the_child_leafs_back_while_the_model_grows()
    {
        OpenModel("Puzzle_Bath", 0);
        while (!Model.IsBuildComplete) TapNext();
        play.Run(5).Tap("Next arrow").Run(.9f);
        Panel.LeftArrowPointerDown();
        Panel.LeftArrowPointerUp();
        play.RunUntil(() => Model.FullyExploded).Run(3).Tap("Next arrow").Run(2);
        Assert.All(Model.buildComponenets, static brick =>
            Assert.InRange(Camera.Main!.ToScreen(brick.Transform.Position).X, 0, Screen.Width));
    }

    [Fact]
    public void An_animal_giggles_when_it_is_tapped_and_a_finger_can_put_it_back_onto_its_perch()
    {
        TakeApart();
        var cat = play.Find<Pet>("cat");
        var perch = cat.Transform.Position;
        play.Tap("cat").Run(.2f);
        Assert.True(cat.animator.IsInState("Tap"));
        var position = play.Run(2).TouchPointOf("cat");
        int pointerId = play.Press(position);
        play.Move(pointerId, Screen.Size / 2).Move(pointerId, position + new Vector2(0, 60)).Release(pointerId).Run(3);
        Assert.InRange(Vector3.Distance(perch, cat.Transform.Position), 0, .1f);
    }

    [Fact]
    public void Whoever_stands_in_a_perch_comes_out_of_it()
    {
        play.Run(2);
        var cat = Scenes.FindAll<AnimalBrick>().First();
        var perch = cat.Transform.Position;
        cat.Transform.Parent = null;
        cat.Transform.Position = perch with { Y = 0 };
        play.Run(5);
        Assert.InRange(MathF.Abs(cat.Transform.Position.X - perch.X), 1, 2);
    }

    [Fact]
    public void A_build_that_is_still_going_on_cannot_be_begun_anew()
    {
        play.Run(1);
        Game.ResetPuzzle();
        play.Run(1);
        Assert.Equal(1, Game.CurrentLevel);
        View.LevelTransition(1);
        View.LevelTransition(1);
        play.Run(.1f);
        View.LevelTransition(-1);
        play.Run(2);
        Assert.Equal(15, Camera.Main!.Transform.Position.X, 1e-3f);
    }

    [Fact]
    public void Parents_are_told_how_long_it_was_played()
    {
        Preferences.DeleteAll();
        play.Run(3);
        Scenes.Unload(Game.Object.Scene);
        play.Run(.1f);
        var report = Lessons.Report([MobbiIAPProductID.CreativeBuilding]);
        report.CalculateData();
        Assert.Equal(1, report.activities.Single().totalTime);
    }
}
