namespace Mobbi.NumberTrain;

/// <summary>Camera rig that follows the train. At a station, it settles at the height that the station defines.</summary>
public sealed class TrainCameraController : Component
{
    /// <summary>Smoothing time of the camera while it follows the moving train, in seconds.</summary>
    const float FollowSmoothTime = .05f;

    /// <summary>Look-at target of the camera.</summary>
    public Transform gyroPivot = null!;

    public Train train = null!;

    /// <summary>Smoothing time of the camera while it settles at a station, in seconds.</summary>
    public float settleInStationSmoothTime = 1.5f;

    readonly TrainView view;
    float targetXPos;
    float currentXPos;
    float xVelocity;

    // Y coordinate of the point at which the camera looks.
    float currentYPos;
    float yVelocity;

    float targetSmoothTime;
    float smoothedSmoothTime;
    float smoothTimeVelocity;

    // Initial z coordinate of the camera.
    float initialZ;

    // Additional camera distance for the current length of the train, in units.
    float extraDistance;
    float extraDistanceVelocity;

    public TrainCameraController() => view = new(this);

    // Makes the camera rig update before all components that depend on the camera.
    protected override int Order => -1000;

    /// <summary>Moves the camera along with the train when it jumps to the other end of the loop.</summary>
    public void LoopTeleportBy(float distance)
    {
        Transform.Position = Transform.Position.Add(x: distance);
        gyroPivot.Position = gyroPivot.Position.Add(x: distance);
        currentXPos += distance;
        targetXPos += distance;
    }

    protected override void OnCreated()
    {
        currentXPos = Transform.Position.X;
        targetXPos = currentXPos;
        currentYPos = gyroPivot.Position.Y;
        initialZ = Transform.Position.Z;
        targetSmoothTime = settleInStationSmoothTime;
        smoothedSmoothTime = settleInStationSmoothTime;
    }

    protected override void OnLateUpdate()
    {
        UpdateTarget();
        UpdateSmoothTime();
        if (train.IsDragged) StandStill();
        else Follow();
    }

    // Determines the target position of the camera and the target smoothing time of its movement.
    void UpdateTarget()
    {
        var station = train.TargetStation;
        if (train.IsInParkedRadius() || station.OverrideFocus)
        {
            targetXPos = station.Transform.Position.X;
            targetSmoothTime = settleInStationSmoothTime;
        }
        else if (!train.IsDragged)
        {
            targetXPos = train.Transform.Position.X - Train.CarriageLength;
            targetSmoothTime = FollowSmoothTime;
        }
    }

    // The smoothing time decreases gradually, but increases immediately.
    void UpdateSmoothTime()
    {
        if (targetSmoothTime < smoothedSmoothTime)
            smoothedSmoothTime = Smooth.Damp(smoothedSmoothTime, targetSmoothTime, ref smoothTimeVelocity, smoothTime: 1);
        else
        {
            smoothedSmoothTime = targetSmoothTime;
            smoothTimeVelocity = 0;
        }
    }

    // Keeps the camera in place while the player drags the train. Afterwards, the camera follows smoothly.
    void StandStill()
    {
        xVelocity = 0;
        targetSmoothTime = settleInStationSmoothTime;
    }

    // Moves the camera towards the target position.
    void Follow()
    {
        float maxSpeed = 1.5f * train.topSpeed;
        var (height, pivot) = view.GetHeightAndPivot();
        currentXPos = Smooth.DampWithMaxSpeed(maxSpeed, currentXPos, targetXPos, ref xVelocity, smoothedSmoothTime);
        currentYPos = Smooth.Damp(currentYPos, pivot.Y, ref yVelocity, smoothedSmoothTime);
        extraDistance = Smooth.Damp(extraDistance, view.GetExtraDistance(), ref extraDistanceVelocity, settleInStationSmoothTime / 2);
        Transform.Position = new(currentXPos, height, initialZ - extraDistance);
        gyroPivot.Position = new(currentXPos, currentYPos, pivot.Z);
    }
}
