namespace Mobbi.TrainSetGo;

/// <summary>Trigger that parks the train at a station, and starts and ends the station's activity.</summary>
public class TrainStationTrigger_TSG : TrainSensor
{
    public Transform parkingPoint = null!;

    /// <summary>Camera focus point while the train is at this station.</summary>
    public Transform cameraFocusPoint = null!;

    /// <summary>Camera field of view and pitch while the train is at this station.</summary>
    public LensSettings lens = RailwayCamera.Lens;

    public event Action? OnTrainEnterStation;

    public event Action? OnTrainExitStation;

    static SceneController_TSG MainScene => SceneController_TSG.Instance;

    protected override void HandleEnter()
    {
        OnTrainEnterStation?.Invoke();
        TrainController_TSG.Instance.TrainEnteredStation(this, parkingPoint.Position);
        MainScene.UpdateCameraFocusPoint(cameraFocusPoint.Position);
        MainScene.cameraFocusPoint.ApplyLens(lens);
    }

    protected override void HandleExit()
    {
        OnTrainExitStation?.Invoke();
        MainScene.cameraFocusPoint.ApplyLens(RailwayCamera.Lens);
        TrainController_TSG.Instance.TrainExitedStation(this);
    }
}
