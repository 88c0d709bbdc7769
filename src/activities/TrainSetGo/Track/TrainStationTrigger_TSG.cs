namespace Mobbi.TrainSetGo;

/// <summary>Lets the train stop at a station, and the station's play begin and end with it.</summary>
public class TrainStationTrigger_TSG : TrainSensor
{
    public Transform parkingPoint = null!;

    /// <summary>Where the camera looks as long as the train is here.</summary>
    public Transform cameraFocusPoint = null!;

    /// <summary>How it looks there.</summary>
    public LensSettings lens = LineCamera.Lens;

    public event Action? OnTrainEnterStation, OnTrainExitStation;

    static SceneController_TSG Play => SceneController_TSG.Instance;

    protected override void HandleEnter()
    {
        OnTrainEnterStation?.Invoke();
        TrainController_TSG.Instance.TrainEnteredStation(this, parkingPoint.Position);
        Play.UpdateCameraFocusPoint(cameraFocusPoint.Position);
        Play.cameraFocusPoint.ApplyLens(lens);
    }

    protected override void HandleExit()
    {
        OnTrainExitStation?.Invoke();
        Play.cameraFocusPoint.ApplyLens(LineCamera.Lens);
        TrainController_TSG.Instance.TrainExitedStation(this);
    }
}
