namespace Mobbi.CreativeBuilding.Tests;

/// <summary>Tests for turning the pages of a puzzle book.</summary>
public sealed class BookPageTests : BookTest
{
    [Fact]
    public void Only_the_open_page_is_visible_on_a_wide_screen()
    {
        Screen.Resize(width: 1680, height: 720);
        var first = Game.buildBlueprints[0];
        var second = Game.buildBlueprints[1];
        TakeModelApart();
        Assert.True(first.newBase!.Object.IsActive);
        Assert.False(second.newBase!.Object.IsActive);

        GoToSecondPage();

        Assert.False(first.Object.IsActive);
        Assert.False(first.newBase.Object.IsActive);
        Assert.True(second.newBase.Object.IsActive);
    }

    [Fact]
    public void A_half_built_model_stays_in_place_when_the_player_goes_back_a_page()
    {
        Screen.Resize(width: 1680, height: 720);
        TakeModelApart();
        GoToSecondPage();

        TapLeftArrow();
        play.Wait(3);

        Assert.True(Game.buildBlueprints[0].Object.IsActive);
        Assert.True(Game.buildBlueprints[0].newBase!.Object.IsActive);
        Assert.True(Game.buildBlueprints[1].newBase!.Object.IsActive);
    }

    // Finishes the model on the first page, and takes the model on the second page apart.
    void GoToSecondPage()
    {
        EarnStar();
        TurnPage();
        TakeModelApart();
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
        // Turning to the current page does not start a new model.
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
    public void The_player_can_turn_back_after_building_the_last_model_again()
    {
        OpenModel("Puzzle_Bath", page: 4);
        EarnStar();
        // Meanwhile, the stars celebrate, and the panel becomes the redo button.
        play.Wait(20).Tap(Panel.Object.Name);
        CompleteModel();

        TurnPageBack();

        Assert.Equal(3, PageTransition.CurrentNavigatedLevel);
    }

    [Fact]
    public void The_last_model_stays_whole_if_the_player_pulls_at_it_before_it_restarts()
    {
        OpenModel("Puzzle_Bath", page: 4);
        EarnStar();
        string topBrick = CurrentBlueprint.buildComponenets[^1].Name;

        play.Wait(20).Tap(Panel.Object.Name);
        // Closes the panel, which would otherwise cover the model.
        TapLeftArrow();
        play.Drag(topBrick, onto: Panel.Object.Name).Wait(2);

        TurnPage();
        play.WaitUntil(() => CurrentBlueprint.FullyExploded).Wait(3);
        BuildModel();

        Assert.True(Game.LevelComplete);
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
        Assert.Equal(PageWidth, Camera.Main!.Transform.Position.X, 1e-3f);
    }
}
