namespace Mobbi.CreativeBuilding.Tests;

/// <summary>Tests for building the models of a puzzle book, brick by brick.</summary>
public sealed class BookModelTests : BookTest
{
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
    public void The_last_model_completes_the_book_and_is_celebrated_once()
    {
        int celebrations = 0;
        Stars.OnCelebrationEvent += () => celebrations++;

        BuildAllModels();

        Assert.True(Game.LevelComplete);
        Assert.Equal(1, celebrations);
        Assert.Equal(0, Panel.Transform.LocalScale.X);
    }

    [Fact]
    public void The_last_model_of_a_complete_book_can_be_rebuilt_from_another_page()
    {
        int lastPage = Game.MaxLevel - 1;
        BuildAllModels();
        TurnPageBack();
        play.Wait(2);
        AssertIsOnPage(lastPage - 1);

        // The panel for rebuilding appears after a while.
        play.Wait(6).Tap("Panel");
        Assert.False(Game.buildBlueprints[^1].IsBuildComplete);
        TakeModelApart();
        AssertIsOnPage(lastPage);
        Assert.Equal(Game.MaxLevel, Game.CurrentLevel);

        // While the model is being built, no arrow leads to the next page.
        Assert.False(Panel.nextArrow.Object.IsActive);
        TapRightArrow();
        AssertIsOnPage(lastPage);

        EarnStar();
        Assert.Equal(1, EarnedStars);
    }

    static void AssertIsOnPage(int page)
    {
        Assert.Equal(page, PageTransition.CurrentNavigatedLevel);
        Assert.Equal(page * PageWidth, Camera.Main!.Transform.Position.X);
    }

    // Builds all models of the book, page by page, and waits until the celebration has ended.
    void BuildAllModels()
    {
        foreach (var model in Game.buildBlueprints)
        {
            TakeModelApart();
            Assert.Same(model, CurrentBlueprint);
            BuildWithOpenPanelAtTheEnd(model);
            play.Wait(5);
            if (model != Game.buildBlueprints[^1]) TurnPage();
        }
        play.WaitUntil(() => !Stars.IsCelebrating).Wait(5);
    }

    // Builds a model. Opens the reference panel before the last brick of the book, so that it is open when the game awards the star.
    void BuildWithOpenPanelAtTheEnd(BuildBlueprint model)
    {
        while (!model.IsBuildComplete)
        {
            bool isLastBrick = model.CorrectBricks.Count == model.buildComponenets.Length - 1;
            if (Game.CurrentLevel == Game.MaxLevel && isLastBrick) Panel.OnTap();
            TapNextBrick();
        }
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
}
