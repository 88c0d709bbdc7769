using static Mobbi.TrainSetGo.Tests.TrainRide;

namespace Mobbi.TrainSetGo.Tests;

/// <summary>
/// Test scene that contains a train of three carts and the tools of the train wash, but neither the station's controller nor its figures.
/// </summary>
sealed class WashTestScene : Scene
{
    static readonly float middle = Railway.GetSectionCentreX(Railway.TrainWashSection);

    public static PlaySession Open()
    {
        var play = PlaySession.Open<WashTestScene>().Wait(.2f);
        foreach (var mud in TrainRide.Train.MudControllers) mud.SetupSuds();
        return play.Wait(.1f);
    }

    /// <summary>Converts a position relative to the middle of the train wash to a screen position.</summary>
    public static Vector2 GetScreenPosition(float x, float y, float z) => OnScreen(new(middle + x, y, z));

    protected override void Build()
    {
        this.AddDrivingOverlay(this.AddRailwayCamera(middle));
        var ground = new StationGround(this, "Bench", Railway.TrainWashSection);
        ground.Trigger.Object.IsActive = false;
        ground.AddBrush(new(-5, 0, 0));
        ground.AddWaterGun(new(0, 0, 0), new(3, 0, 0));
        ground.AddWaterGround();
        ground.AddWashCloth(new(0, 7, 10));
        ground.AddBubbleMachine(new(-9, 0, 1));
        ground.AddChargeStation(new(10, 0, 3), new(7.6f, 0, 1));
        this.AddTrain(middle + StationGround.EngineX).cartAmount = 3;
    }
}
