using static Mobbi.TrainSetGo.Tests.RailwayTestScene;
using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>Tests for the clouds that cover the screen while the train jumps to another station.</summary>
public class CloudTransitionTests
{
    static UiButton NextStationButton => MainScene.navigationButtons[1];

    [Theory]
    [InlineData(1, "Next station", "Next station", 2)]
    [InlineData(1, "Next station", "Previous station", 1)]
    [InlineData(1, "Previous station", "Next station", 1)]
    [InlineData(0, "Previous station", "Previous station", 3)]
    [InlineData(3, "Next station", "Next station", 0)]
    public void Arrows_lead_out_of_a_station_and_behind_passing_clouds_to_another(
        int firstStation, string firstArrow, string secondArrow, int expectedStation)
    {
        var play = OpenAt(StationSections[firstStation]);
        Screen.Resize(width: 1440, height: 720);
        play.Tap(firstArrow).Wait(3.6f).Tap(secondArrow);
        Assert.True(MainScene.IsCloudTransitionRunning);

        var camera = Camera.Main!.Transform;
        float previousX = camera.Position.X;
        play.WaitUntil(() =>
        {
            bool hasJumped = MathF.Abs(camera.Position.X - previousX) >= 1;
            Assert.True(MainScene.IsScreenCoveredByClouds || !hasJumped);
            previousX = camera.Position.X;
            return !MainScene.IsCloudTransitionRunning;
        });

        int section = StationSections[expectedStation];
        Assert.Equal(GetParkingX(section), CurrentEngineX, .05f);
        Assert.Equal(Railway.GetSectionCentreX(section), camera.Position.X, .2f);
        Assert.All(MainScene.navigationButtons, button => Assert.True(button.CanInteract));
    }

    [Fact]
    public void Passing_clouds_do_not_end_a_build_mode_that_has_just_begun()
    {
        var play = OpenAt(OpenSection).Tap("Previous station").WaitUntil(() => MainScene.ActiveTrainStation is not null);
        Train.SetBuildMode(true);
        MainScene.ShowBuildModeUI();
        play.Wait(4);
        Assert.False(NextStationButton.CanInteract);
        play.Tap("Back").Wait(1);

        Assert.True(NextStationButton.CanInteract);
        Assert.False(MainScene.backButton!.Object.IsActive);
    }
}
