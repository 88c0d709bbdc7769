namespace Mobbi.CreativeBuilding.Tests;

/// <summary>Tests for leaving a puzzle book: its exits, the bricks that it preserves, and the reported play time.</summary>
public sealed class BookExitTests : BookTest
{
    [Fact]
    public void The_exits_are_never_covered_by_the_large_picture()
    {
        play.Wait(2);
        Assert.True(Panel.IsEnlarged);
        AssertTouchable("Home");
        AssertTouchable("Doorway");
    }

    [Fact]
    public void The_book_and_the_free_building_keep_their_bricks_while_the_player_is_in_the_other()
    {
        play.Wait(2);
        TakeModelApart();
        TapNextBrick();

        play.Tap("Doorway").Wait(1);
        var building = Scenes.FindFirst<FreeBuilding>()!;
        play.Tap("Vacuum").Wait(3).Drag("Wheels menu item", onto: "Base").Wait(1);
        Assert.Equal(2, building.AnchoredKiroBricks.Count);

        play.Tap("Doorway").Wait(1);
        Assert.Equal(Game.Object.Scene, Scenes.ShownIsolatedScene);
        Assert.Single(CurrentBlueprint.CorrectBricks);
        play.Tap("Doorway").Wait(1);
        Assert.Equal(2, building.AnchoredKiroBricks.Count);
    }

    [Fact]
    public void The_figures_keep_their_places_while_the_player_is_in_the_other_scene()
    {
        CompleteModel();
        TurnPage();
        TakeModelApart();
        var perches = GetPositions("Grandmother", "dog");

        play.Tap("Doorway").Wait(5);
        var freePositions = GetPositions("Builder", "Mei");
        play.Tap("Doorway").Wait(5);
        Assert.Equal(perches, GetPositions("Grandmother", "dog"));

        play.Tap("Doorway").Wait(1);
        Assert.Equal(freePositions, GetPositions("Builder", "Mei"));

        Vector3[] GetPositions(params string[] names) => [.. names.Select(name => play.Find(name).Transform.Position)];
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
    public void The_play_time_is_reported_to_parents()
    {
        Preferences.DeleteAll();
        play.Wait(3);
        Scenes.Unload(Game.Object.Scene);
        play.Wait(.1f);

        var report = Lessons.CreateReport([MobbiIAPProductID.CreativeBuilding]);
        report.CalculateData();
        // Play time in the report, which rounds three seconds up to one minute.
        const int ReportedMinutes = 1;
        Assert.Equal(ReportedMinutes, report.activities.Single().totalTime);
    }

    void AssertTouchable(string button) => Assert.Null(Record.Exception(() => play.GetTouchPoint(button)));
}
