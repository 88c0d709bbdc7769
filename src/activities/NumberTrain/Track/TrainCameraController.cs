namespace Mobbi.NumberTrain;

/// <summary>Follows the train on its way and comes to rest at a station, at the height from which that is looked at.</summary>
public sealed class TrainCameraController : Component
{
    /// <summary>Seconds by which it lags behind the moving train.</summary>
    const float FollowDelay = .05f;

    // Screens, width by height.
    const float WideAspect = 16f / 9;
    const float NarrowAspect = 4f / 3;

    /// <summary>Units by which it stands further back in a narrow picture, which would cut a train of three carriages.</summary>
    const float LongTrainDistance = 4.6f;

    /// <summary>What it looks at.</summary>
    public Transform gyroPivot = null!;

    public Train train = null!;

    /// <summary>Seconds in which it comes to rest.</summary>
    public float settleInStationSmoothTime = 1.5f;

    float targetXPos;
    float currentXPos;
    float currentYPos;
    float targetSmoothTime;
    float smoothedSmoothTime;
    float velocity;
    float yVelocity;
    float smoothTimeVelocity;
    float near;
    float back;
    float backVelocity;

    // Whoever follows the picture comes after it.
    protected override int Order => -1000;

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
        near = Transform.Position.Z;
        targetSmoothTime = settleInStationSmoothTime;
        smoothedSmoothTime = settleInStationSmoothTime;
    }

    protected override void OnLateUpdate()
    {
        Aim();
        Follow();
    }

    void Aim()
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
            targetSmoothTime = FollowDelay;
        }
        // It grows quick slowly, and slow at once.
        if (targetSmoothTime < smoothedSmoothTime)
            smoothedSmoothTime = Smooth.Damp(smoothedSmoothTime, targetSmoothTime, ref smoothTimeVelocity, 1);
        else
        {
            smoothedSmoothTime = targetSmoothTime;
            smoothTimeVelocity = 0;
        }
    }

    void Follow()
    {
        if (train.IsDragged)
        {
            velocity = 0;
            targetSmoothTime = settleInStationSmoothTime;
            return;
        }
        var (height, pivot) = View();
        currentXPos = Smooth.DampWithMaxSpeed(1.5f * train.topSpeed, currentXPos, targetXPos, ref velocity, smoothedSmoothTime);
        currentYPos = Smooth.Damp(currentYPos, pivot.Y, ref yVelocity, smoothedSmoothTime);
        float narrowness = GeometryClasses.GetNormalizedProgressValue(Camera.For(this).Aspect, WideAspect, NarrowAspect, clamp: true);
        back = Smooth.Damp(back, train.TargetStation.noOfCarriages > 2 ? narrowness * LongTrainDistance : 0, ref backVelocity,
            settleInStationSmoothTime / 2);
        Transform.Position = new(currentXPos, height, near - back);
        gyroPivot.Position = new(currentXPos, currentYPos, pivot.Z);
    }

    // Between two stations it melts from one view into the other.
    (float Height, Vector3 Pivot) View()
    {
        if (train.TargetStation is { OverrideFocus: true } focus) return (focus.camGyroPosRef.Position.Y, focus.camGyroPivotRef.Position);
        float at = train.FloatTransitionValue;
        float progress = at - MathF.Floor(at);
        TrainStation from = StationAt(MathF.Floor(at));
        TrainStation to = StationAt(MathF.Ceiling(at));
        return (float.Lerp(from.camGyroPosRef.Position.Y, to.camGyroPosRef.Position.Y, progress),
            Vector3.Lerp(from.camGyroPivotRef.Position, to.camGyroPivotRef.Position, progress));
    }

    TrainStation StationAt(float index) => train.stations[Utils.Mod((int)index, train.stations.Length)];
}
