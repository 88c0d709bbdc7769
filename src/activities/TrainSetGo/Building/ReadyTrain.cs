namespace Mobbi.TrainSetGo;

/// <summary>
/// Lets a journey begin as if the child had built the train and driven off: conductor aboard, lights on, controls at hand.
/// </summary>
public sealed class ReadyTrain : Component
{
    public BrickBuildingController_MKTR building = null!;

    public TSG_Tottle conductor = null!;

    // After the yard has prepared for a child who begins there, and before any station notices the train.
    protected override int Order => 100;

    protected override void OnStarted()
    {
        building.SetBuildMode(false);
        building.HandBricksToMud();
        conductor.Object.IsActive = true;
        conductor.IsDraggable = false;
        if (building.GetFrontTottleAttachPoint(conductor, out var seat)) seat.Attach(conductor);
        TrainLightsController_TSG.Instance.OrNone()?.SetLightsActive(true);
        var line = SceneController_TSG.Instance!;
        line.ShowNavigationUI();
        line.SetDrivingInterfaceActive(true);
    }
}
