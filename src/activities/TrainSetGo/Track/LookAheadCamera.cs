namespace Mobbi.TrainSetGo;

/// <summary>
/// Moves the camera's focus point ahead of the train, further at higher speed. Has no effect while the train is at a station.
/// </summary>
public sealed class LookAheadCamera : Component
{
    /// <summary>Offset of the focus point from the stationary engine, in units. Positive values are ahead of the engine.</summary>
    public float whenStopped = -4;

    /// <summary>Offset of the focus point from the engine at top speed, in units. Positive values are ahead of the engine.</summary>
    public float whenMaxPositiveSpeed = 6;

    /// <summary>
    /// Offset of the focus point from the engine when reversing at top speed, in units. Positive values are ahead of the engine.
    /// </summary>
    public float whenMaxNegativeSpeed = -14;

    /// <summary>Height of the focus point above the engine, in units.</summary>
    public float focusHeight = 1.5f;

    public TrainController_TSG train = null!;

    /// <summary>Camera focus point to move.</summary>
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
