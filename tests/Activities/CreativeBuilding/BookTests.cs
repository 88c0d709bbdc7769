using Mobbi;
using Mobbi.CreativeBuilding;

namespace Toybox.Activities.Tests;

/// <summary>Tests that play complete puzzle books with simulated touches.</summary>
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

    static FreeBuildLevelTransition PageTransition => Scenes.FindFirst<FreeBuildLevelTransition>()!;

    static BuildBlueprint LevelBlueprint => Game.buildBlueprints[Game.CurrentLevel - 1];

    static BuildBlueprint CurrentBlueprint =>
        LevelBlueprint is MultipleBuildBlueprints { IsBuildComplete: false } multiple ? multiple.Next : LevelBlueprint;

    static CollectableObject Stars => Game.starCollector!;

    int EarnedStars => Stars.collectables.CollectedObjects.Count(static star => star.Object.IsActive);

    // Waits for the reference picture, closes it, and waits until the bricks of the model lie on the ground.
    void TakeModelApart()
    {
        play.Wait(2);
        Assert.True(Panel.IsEnlarged);
        play.Tap(Screen.Size / 2).WaitUntil(() => CurrentBlueprint.FullyExploded).Wait(3);
    }

    static (PositionMarker Spot, FreeBuildKiroBrick Brick) FindNextBrick()
    {
        var spot = CurrentBlueprint.BrickPositions[CurrentBlueprint.GetTapPosition()];
        return (spot, spot.AcceptableBrick!.SimilarBlocks.Find(static brick => !brick.IsLocked)!);
    }

    // Places a brick as if the player had dropped it at the position.
    static void PlaceBrick(FreeBuildKiroBrick brick, Vector3 position)
    {
        brick.Rigidbody!.IsDynamic = false;
        brick.Transform.Position = position;
        brick.BrickInvitationLocked(brick);
        CurrentBlueprint.AcceptablePlacement(brick);
    }

    void OpenModel(string pack, int page)
    {
        play = PlaySession.Open(pack);
        TakeModelApart();
        for (int i = 0; i < page; i++)
        {
            EarnStar();
            TurnPage();
            TakeModelApart();
        }
    }

    void CompleteModel()
    {
        TakeModelApart();
        EarnStar();
    }

    // Builds the model, and waits until its star has been awarded.
    void EarnStar()
    {
        BuildModel();
        play.Wait(5);
    }

    void BuildModel()
    {
        while (!CurrentBlueprint.IsBuildComplete) TapNextBrick();
    }

    void TapNextBrick()
    {
        var (_, brick) = FindNextBrick();
        brick.Click();
        play.WaitUntil(() => brick.IsLocked, timeout: 3).Wait(.2f);
    }

    void DragNextBrick()
    {
        var (spot, brick) = FindNextBrick();
        string name = brick.Object.Name;
        // Gives the brick a unique name, because several bricks can have the same one.
        brick.Object.Name = "The next brick";
        var finger = play.Touch("The next brick");
        var grip = finger.Position - Camera.Main!.ToScreen(brick.Transform.Position).AsVector2();
        // The drag ends half a peg beside the target, like the drags of small children.
        Vector2 aimError = new(18, 14);
        var target = Camera.Main!.ToScreen(spot.Transform.Position).AsVector2() + grip + aimError;
        finger.MoveTo(target).Wait(.3f).Lift().Wait(.3f);
        brick.Object.Name = name;
    }

    void TurnPage() => play.Tap("Next arrow");

    void TurnPageBack() => play.Tap("Previous arrow");

    // Taps the arrow to the previous page, even if the arrow is hidden.
    static void TapLeftArrow()
    {
        Panel.LeftArrowPointerDown();
        Panel.LeftArrowPointerUp();
    }

    static void TapRightArrow()
    {
        Panel.RightArrowPointerDown();
        Panel.RightArrowPointerUp();
    }

    [Fact]
    public void A_model_is_taken_apart_and_rebuilt_by_drags_for_a_star()
    {
        TakeModelApart();
        int bricks = CurrentBlueprint.buildComponenets.Length;
        for (int i = 0; i < bricks; i++)
        {
            Assert.Equal(i, CurrentBlueprint.CorrectBricks.Count);
            Assert.Equal(0, EarnedStars);
            DragNextBrick();
        }
        Assert.True(Game.BuildComplete);

        play.Wait(5);
        Assert.Equal(1, EarnedStars);
        Assert.True(Panel.nextArrow.Object.IsActive);
    }

    [Fact]
    public void All_models_can_be_built_and_viewed_again()
    {
        int celebrations = 0;
        Stars.OnCelebrationEvent += () => celebrations++;
        foreach (var model in Game.buildBlueprints)
        {
            TakeModelApart();
            Assert.Same(model, CurrentBlueprint);
            while (!model.IsBuildComplete)
            {
                // The panel is open when the game awards the last star.
                bool isLastBrick = model.CorrectBricks.Count == model.buildComponenets.Length - 1;
                if (Game.CurrentLevel == Game.MaxLevel && isLastBrick) Panel.OnTap();
                TapNextBrick();
            }
            play.Wait(5);
            if (model != Game.buildBlueprints[^1]) TurnPage();
        }
        Assert.True(Game.LevelComplete);
        Assert.Equal(1, celebrations);
        play.WaitUntil(() => !Stars.IsCelebrating).Wait(5);
        Assert.Equal(0, Panel.Transform.LocalScale.X);

        TurnPageBack();
        play.Wait(2);
        int last = Game.MaxLevel - 1;
        Assert.Equal(last - 1, PageTransition.CurrentNavigatedLevel);
        Assert.Equal((last - 1) * 15f, Camera.Main!.Transform.Position.X);

        // After a while, the last model can be rebuilt from any page.
        play.Wait(6).Tap("Panel");
        Assert.False(Game.buildBlueprints[^1].IsBuildComplete);
        TakeModelApart();
        Assert.Equal(last * 15f, Camera.Main.Transform.Position.X);
        Assert.Equal(last + 1, Game.CurrentLevel);
        // While the model is being built, no arrow leads to the next page.
        Assert.False(Panel.nextArrow.Object.IsActive);
        TapRightArrow();
        Assert.Equal(last, PageTransition.CurrentNavigatedLevel);

        EarnStar();
        Assert.Equal(1, EarnedStars);
    }

    [Theory]
    [InlineData("Puzzle_Summer", 0)]
    [InlineData("Puzzle_Summer", 3)]
    [InlineData("Puzzle_Boo", 0)]
    [InlineData("Puzzle_Boo", 2)]
    public void A_small_second_model_is_built_beside_the_first_model_and_both_stay_on_their_page(string pack, int pegsAside)
    {
        play = PlaySession.Open(pack);
        TakeModelApart();
        var level = (MultipleBuildBlueprints)LevelBlueprint;
        var first = level.multipleBuildBlueprints[0];
        var second = level.multipleBuildBlueprints[1];

        PlaceBrick(FindNextBrick().Brick, first.BrickPositions[0].Transform.Position.Add(x: pegsAside * Grid.PegSpacing));
        while (!first.IsBuildComplete) TapNextBrick();
        Assert.False(Game.BuildComplete);
        play.WaitUntil(() => second.FullyExploded).Wait(3);
        while (!level.IsBuildComplete) TapNextBrick();
        Assert.True(Game.BuildComplete);
        Assert.Equal(first.buildComponenets.Length, first.CorrectBricks.Count);

        play.Wait(5);
        TurnPage();
        play.Wait(3);
        Assert.Equal(2, Game.CurrentLevel);
        Assert.All(first.buildComponenets.Concat(second.buildComponenets),
            brick => Assert.Same(level.Transform, brick.Transform.Parent!.Parent));
    }

    [Fact]
    public void Only_the_open_page_is_visible_on_a_wide_screen()
    {
        Screen.Resize(width: 1680, height: 720);
        var first = Game.buildBlueprints[0];
        var second = Game.buildBlueprints[1];
        TakeModelApart();
        Assert.True(first.newBase!.Object.IsActive);
        Assert.False(second.newBase!.Object.IsActive);
        EarnStar();
        TurnPage();
        TakeModelApart();
        Assert.False(first.Object.IsActive);
        Assert.False(first.newBase.Object.IsActive);
        Assert.True(second.newBase.Object.IsActive);

        // A half-built model stays in place when the player goes back a page.
        TapLeftArrow();
        play.Wait(3);
        Assert.True(first.Object.IsActive);
        Assert.True(first.newBase.Object.IsActive);
        Assert.True(second.newBase.Object.IsActive);
    }

    [Fact]
    public void A_figure_dragged_to_another_page_returns_to_its_own_page()
    {
        OpenModel("Puzzle_Animals", 1);
        EarnStar();

        var finger = play.Touch("Farmer").MoveTo(Screen.Size / 2);
        TurnPageBack();
        finger.Wait(2).Lift().Wait(2);
        var farmer = play.Find("Farmer").Transform;
        Assert.InRange(farmer.Position.X, -5, 5);

        TurnPage();
        play.Wait(10);
        Assert.InRange(Camera.Main!.ToScreen(farmer.Position).X, 0, Screen.Width);
    }

    [Fact]
    public void A_figure_at_the_edge_of_a_page_folds_away_with_the_page_and_reappears_with_it()
    {
        CompleteModel();
        // The next page has a seat for animals at this position.
        play.Drag("cat", new Vector3(9.1f, 1, Sitters.WalkZ)).Wait(3);
        var cat = play.Find("cat");
        Assert.Equal(0, cat.Transform.Position.Y, 1e-3f);

        TurnPage();
        play.Wait(3);
        Assert.False(cat.IsActiveInHierarchy);

        CompleteModel();
        TurnPageBack();
        play.Wait(5);
        Assert.True(cat.IsActiveInHierarchy);
        // GetTouchPoint throws an exception if the cat is covered.
        play.GetTouchPoint("cat");
    }

    [Fact]
    public void A_figure_on_a_page_that_folds_before_it_has_unfolded_keeps_its_size()
    {
        OpenModel("Puzzle_Animals", 1);
        EarnStar();
        var farmer = play.Find("Farmer").Transform;
        float size = farmer.Scale.X;
        var finger = play.Touch("Farmer").MoveTo(Screen.Size / 2);
        TurnPageBack();
        play.Wait(3);

        TurnPage();
        finger.Wait(.2f).Lift().Wait(.1f);
        TurnPageBack();
        play.Wait(3);
        TurnPage();
        play.Wait(4);

        Assert.Equal(size, farmer.Scale.X, 1e-2f);
    }

    [Fact]
    public void A_figure_on_a_model_gets_off_when_the_next_model_begins()
    {
        TakeModelApart();
        BuildModel();
        var person = (HumanBrick)BrickBuilding.Instance.humanBricks[1];
        var seat = CurrentBlueprint.buildComponenets[^1].Object.AddChild("Seat", new(0, 1, 0)).Add<BaseSnapPeg>();
        person.AttachToBaseSnapPeg(seat);
        BrickBuilding.Instance.AnchorBrick(person);
        play.Wait(5);

        // The second call has no effect, because a model is being built.
        Game.NewBuild();
        Game.NewBuild();

        Assert.Equal(2, Game.CurrentLevel);
        Assert.Null(person.SnapPeg);
        play.Wait(1);
        Assert.Equal(0, person.Transform.Position.Y, 1e-3f);
    }

    [Fact]
    public void The_camera_makes_room_for_a_figure_on_top_of_a_tall_model()
    {
        OpenModel("Puzzle_Wild", 0);
        EarnStar();
        var camera = Camera.Main!.Transform;
        var initialPosition = camera.Position;
        var person = (HumanBrick)BrickBuilding.Instance.humanBricks[1];
        var highestSeat = BrickBuilding.Instance.SnapPegsForHuman.MaxBy(static seat => seat.Transform.Position.Y)!;

        person.AttachToBaseSnapPeg(highestSeat);
        play.Wait(2);
        var headPosition = person.Transform.Position.Add(y: Sitters.Height);
        Assert.InRange(Camera.Main.ToScreen(headPosition).Y, Screen.Height * .7f, Screen.Height * .9f);

        person.JumpOff();
        play.Wait(3);
        Assert.Equal(0, Vector3.Distance(initialPosition, camera.Position), .1f);
    }

    [Fact]
    public void A_misplaced_brick_in_the_way_of_the_next_brick_comes_down_by_itself()
    {
        TakeModelApart();
        var belly = CurrentBlueprint.buildComponenets[0];
        var head = CurrentBlueprint.buildComponenets.First(static brick => brick.Name.Contains("head"));
        PlaceBrick(head, CurrentBlueprint.BrickPositions[0].Transform.Position);

        belly.Click();
        play.Wait(2);
        Assert.False(belly.IsLocked);

        play.WaitUntil(() => !BrickBuilding.Instance.AnchoredKiroBricks.Contains(head), timeout: 60).Wait(2);
        TapNextBrick();
        Assert.True(belly.IsLocked);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void A_brick_one_peg_off_comes_down_together_with_the_bricks_on_top_of_it_only(int wrongIndex)
    {
        // Index 2 is the duck's tail. Index 3 is its head, which carries the hat.
        const int tailIndex = 2;
        float offset = wrongIndex == tailIndex ? Grid.PegSpacing : -Grid.PegSpacing;
        TakeModelApart();
        var bricks = CurrentBlueprint.buildComponenets;
        for (int i = 0; i < bricks.Length; i++)
            PlaceBrick(bricks[i], CurrentBlueprint.BrickPositions[i].Transform.Position.Add(x: i == wrongIndex ? offset : 0));
        Assert.False(Game.BuildComplete);

        play.Wait(5);

        var remainingBricks = bricks.Where((_, i) => wrongIndex == tailIndex ? i != tailIndex : i < wrongIndex);
        Assert.Equal(remainingBricks, bricks.Where(static brick => brick.IsLocked));
        Assert.Contains(bricks[wrongIndex], BrickBuilding.Instance.LooseBricks);
        play.Wait(2);
        BuildModel();
    }

    [Fact]
    public void The_layers_of_a_cake_can_be_added_in_any_order()
    {
        OpenModel("Puzzle_Cakes", 2);
        TapNextBrick();
        foreach (var layer in CurrentBlueprint.buildComponenets.OfType<MultiSolutionFreeBuildKiroBrick>().Reverse())
            play.Tap(layer.Name).Wait(1);
        Assert.Equal(4, CurrentBlueprint.CorrectBricks.Count);
    }

    [Fact]
    public void Candles_only_fit_on_the_top_of_the_cake()
    {
        OpenModel("Puzzle_Cakes", 4);
        var candle = CurrentBlueprint.buildComponenets[^1];
        Assert.Null(candle.GetSnappingPegAndHolePair(CurrentBlueprint.BrickPositions[0].Transform.Position));
        while (FindNextBrick().Brick is not FreeBuildAlternateSnapHoleBrick) TapNextBrick();
        Assert.NotNull(candle.GetSnappingPegAndHolePair(CurrentBlueprint.BrickPositions[^1].Transform.Position));
    }

    [Fact]
    public void Bricks_of_the_number_puzzles_are_numbered_in_building_order()
    {
        OpenModel("Puzzle_Numbers", 0);
        Assert.All(Game.buildBlueprints, static model =>
        {
            var numbers = model.buildComponenets.Select(static brick => brick.Get<FreeBuildBlockWithNumber>()!.number);
            Assert.Equal(Enumerable.Range(1, model.buildComponenets.Length), numbers);
        });

        var brick = FindNextBrick().Brick;
        play.Tap(brick.Name);
        Assert.True(brick.Get<SoundSource>()!.IsPlaying);
    }

    [Fact]
    public void The_exits_are_never_covered_by_the_large_picture_and_both_scenes_keep_their_bricks()
    {
        play.Wait(2);
        Assert.True(Panel.IsEnlarged);
        // GetTouchPoint throws an exception if the button is covered.
        play.GetTouchPoint("Home");
        TakeModelApart();
        TapNextBrick();

        play.Tap("Doorway").Wait(1);
        var building = Scenes.FindFirst<FreeBuilding>()!;
        play.Tap("Vacuum").Wait(3).Drag("Wheels in the menu", onto: "Base").Wait(1);
        Assert.Equal(2, building.AnchoredKiroBricks.Count);

        play.Tap("Doorway").Wait(1);
        Assert.Equal(Game.Object.Scene, Scenes.ShownIsolatedScene);
        Assert.Single(CurrentBlueprint.CorrectBricks);
        play.Tap("Doorway").Wait(1);
        Assert.Equal(2, building.AnchoredKiroBricks.Count);
    }

    [Fact]
    public void A_door_does_not_open_if_the_player_has_already_left_for_another_scene()
    {
        Scenes.Load("Puzzle_Bath");
        Scenes.FindFirst<SceneSwitchButton>()!.EnterOtherScene();
        play.Wait(1);
        Assert.Equal("Puzzle_Bath", Assert.Single(Scenes.Loaded).Name);
    }

    [Fact]
    public void The_arrows_only_react_to_taps()
    {
        CompleteModel();

        play.Hold("Next arrow", seconds: 1.2f).Wait(1);

        Assert.Equal(1, Game.CurrentLevel);
        Assert.Equal(0, PageTransition.CurrentNavigatedLevel);
    }

    [Fact]
    public void The_reference_panel_only_opens_on_the_current_page()
    {
        TakeModelApart();
        Panel.OnTap();
        Panel.OnTap();
        play.Wait(.5f);
        Assert.True(Panel.IsEnlarged);
        Panel.OnTap();
        play.Wait(.5f);
        EarnStar();

        TurnPage();
        CompleteModel();
        TurnPageBack();
        play.Wait(2);
        Panel.OnTap();
        Assert.Equal(0, PageTransition.CurrentNavigatedLevel);
        Assert.False(Panel.IsEnlarged);
        // Returning to the current page does not start a new model.
        TurnPage();
        play.Wait(2);
        Assert.Equal(2, Game.CurrentLevel);
        Assert.Equal(1, PageTransition.CurrentNavigatedLevel);
        Assert.False(Panel.IsEnlarged);
    }

    [Fact]
    public void Bricks_stay_on_their_page_even_if_the_player_goes_back_while_the_model_appears()
    {
        OpenModel("Puzzle_Bath", 0);
        EarnStar();
        TurnPage();
        play.Wait(.9f);
        TapLeftArrow();
        play.WaitUntil(() => CurrentBlueprint.FullyExploded).Wait(3);
        TurnPage();
        play.Wait(2);
        Assert.All(CurrentBlueprint.buildComponenets, static brick =>
            Assert.InRange(Camera.Main!.ToScreen(brick.Transform.Position).X, 0, Screen.Width));
    }

    [Fact]
    public void A_tapped_animal_giggles_and_can_be_dragged_back_to_its_perch()
    {
        TakeModelApart();
        var cat = play.Find<Pet>("cat");
        var perch = cat.Transform.Position;
        play.Tap("cat").Wait(.2f);
        Assert.True(cat.animator.IsInState("Tap"));

        var position = play.Wait(2).GetTouchPoint("cat");
        play.Touch(position).MoveTo(Screen.Size / 2).MoveTo(position + new Vector2(0, 60)).Lift().Wait(3);
        Assert.InRange(Vector3.Distance(perch, cat.Transform.Position), 0, .1f);
    }

    [Fact]
    public void An_animal_that_stands_inside_a_perch_moves_out_of_it()
    {
        play.Wait(2);
        var cat = Scenes.FindAll<AnimalBrick>().First();
        var perch = cat.Transform.Position;
        cat.Transform.Parent = null;
        cat.Transform.Position = perch with { Y = 0 };
        play.Wait(5);
        Assert.InRange(MathF.Abs(cat.Transform.Position.X - perch.X), 1, 2);
    }

    [Fact]
    public void An_unfinished_model_cannot_be_restarted()
    {
        play.Wait(1);
        Game.ResetPuzzle();
        play.Wait(1);
        Assert.Equal(1, Game.CurrentLevel);
    }

    [Fact]
    public void Only_the_first_of_several_page_changes_counts()
    {
        play.Wait(2);
        PageTransition.LevelTransition(1);
        PageTransition.LevelTransition(1);
        play.Wait(.1f);
        PageTransition.LevelTransition(-1);
        play.Wait(2);
        Assert.Equal(15, Camera.Main!.Transform.Position.X, 1e-3f);
    }

    [Fact]
    public void The_play_time_is_reported_to_parents()
    {
        Preferences.DeleteAll();
        play.Wait(3);
        Scenes.Unload(Game.Object.Scene);
        play.Wait(.1f);

        var report = Lessons.CreateReport([MobbiIAPProductID.CreativeBuilding]);
        report.CalculateData();
        Assert.Equal(1, report.activities.Single().totalTime);
    }
}
