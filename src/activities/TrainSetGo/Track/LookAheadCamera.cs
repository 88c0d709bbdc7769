namespace Mobbi.TrainSetGo;

/// <summary>
/// Moves the camera focus ahead of the train. The faster the train drives, the further ahead is the focus. Stations set the focus
/// themselves.
/// </summary>
public sealed class LookAheadCamera : Component
{
    /// <summary>Distance of the focus ahead of the engine while the train stands, in units.</summary>
    public float whenStopped = -4;

    /// <summary>Distance of the focus ahead of the engine at top speed, in units.</summary>
    public float whenMaxPositiveSpeed = 6;

    /// <summary>Distance of the focus ahead of the engine at top speed backwards, in units.</summary>
    public float whenMaxNegativeSpeed = -14;

    /// <summary>Height of the focus above the engine, in units.</summary>
    public float focusHeight = 1.5f;

    public TrainController_TSG train = null!;

    /// <summary>Focus that is moved.</summary>
    public CameraFocusPoint aim = null!;

    protected override void OnStarted() => train.OnTrainDragged += HoldStill;

    protected override void OnUpdate()
    {
        if (train.IsDragging) return;
        if (train.CurrentIncidental.IsAlive()) KeepInSight();
        else if (!train.IsInStation) LookAhead();
    }

    void LookAhead()
    {
        float progress = MathF.Min(MathF.Abs(train.sSpeed) / train.sMaxSpeed, 1);
        float offsetAtTopSpeed = train.sSpeed < 0 ? whenMaxNegativeSpeed : whenMaxPositiveSpeed;
        float offset = float.Lerp(whenStopped, offsetAtTopSpeed, progress);
        aim.Transform.Position = train.Transform.Position + new Vector3(offset, focusHeight, 0);
    }

    // At a barrier, the focus stays. But the player can drag the train far away.
    void KeepInSight()
    {
        const float MaxDistance = 10;
        if (train.IsParking) return;
        float x = train.Transform.Position.X;
        AimAt(Math.Clamp(aim.Transform.Position.X, x - MaxDistance, x + MaxDistance));
    }

    // At top speed the focus is far ahead. If the player stops the train by dragging it, the camera must not move on without it.
    void HoldStill()
    {
        if (SceneController_TSG.Instance.IsDrivingInterfaceShown) AimAt(Camera.For(this).Transform.Position.X);
    }

    void AimAt(float x) => aim.Transform.Position = aim.Transform.Position with { X = x };
}
