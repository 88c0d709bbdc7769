namespace Mobbi.TrainSetGo;

/// <summary>
/// Component that moves the camera's focus ahead of the train, and further ahead at higher speed. Does nothing while the train is at a
/// station.
/// </summary>
public sealed class LookAheadCamera : Component
{
    /// <summary>
    /// Offset of the camera's focus from the engine while the train is stationary, in units. Positive values are ahead of the engine.
    /// </summary>
    public float whenStopped = -4;

    /// <summary>Offset of the camera's focus from the engine at top speed, in units. Positive values are ahead of the engine.</summary>
    public float whenMaxPositiveSpeed = 6;

    /// <summary>
    /// Offset of the camera's focus from the engine when the train reverses at top speed, in units. Positive values are ahead of the
    /// engine.
    /// </summary>
    public float whenMaxNegativeSpeed = -14;

    /// <summary>Height of the camera's focus above the engine, in units.</summary>
    public float focusHeight = 1.5f;

    public TrainController_TSG train = null!;

    /// <summary>Camera focus that this component moves.</summary>
    public CameraFocusPoint cameraFocus = null!;

    protected override void OnStarted() => train.OnTrainDragged += AimAtCurrentView;

    // Stops the camera's focus where it is. The player can stop the train by dragging it, and at top speed the focus would otherwise move
    // on without the train.
    void AimAtCurrentView()
    {
        if (SceneController_TSG.Instance.IsDrivingInterfaceShown) AimAt(Camera.GetCameraOf(this).Transform.Position.X);
    }

    void AimAt(float x) => cameraFocus.Transform.Position = cameraFocus.Transform.Position with { X = x };

    protected override void OnUpdate()
    {
        if (train.IsDragging) return;
        if (train.CurrentIncidental.IsAlive()) KeepTrainInSight();
        else if (!train.IsInStation) LookAhead();
    }

    // Keeps the train on the screen when the player drags it away from a barrier, where the focus otherwise does not move.
    void KeepTrainInSight()
    {
        const float MaxDistance = 10;
        if (train.IsParking) return;
        float x = train.Transform.Position.X;
        AimAt(Math.Clamp(cameraFocus.Transform.Position.X, x - MaxDistance, x + MaxDistance));
    }

    void LookAhead()
    {
        float progress = MathF.Min(MathF.Abs(train.sSpeed) / train.sMaxSpeed, 1);
        float offsetAtTopSpeed = train.sSpeed < 0 ? whenMaxNegativeSpeed : whenMaxPositiveSpeed;
        float offset = float.Lerp(whenStopped, offsetAtTopSpeed, progress);
        cameraFocus.Transform.Position = train.Transform.Position + new Vector3(offset, focusHeight, 0);
    }
}
