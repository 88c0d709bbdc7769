namespace Mobbi.NumberTrain;

/// <summary>Calculates the camera position for the train's current station and length.</summary>
sealed class TrainView(TrainCameraController cameraController)
{
    /// <summary>Aspect ratio at or above which a long train needs no extra camera distance.</summary>
    const float WideAspect = 16f / 9;

    /// <summary>Aspect ratio at or below which a long train needs the whole <see cref="ExtraDistanceForLongTrain"/>.</summary>
    const float NarrowAspect = 4f / 3;

    /// <summary>Extra camera distance for a train with three carriages on a narrow screen, in units.</summary>
    const float ExtraDistanceForLongTrain = 4.6f;

    /// <summary>Maximum number of carriages that fit in the default view.</summary>
    const int MaxCarriagesInView = 2;

    Train Train => cameraController.train;

    /// <summary>Returns the extra camera distance for the train's current length, in units.</summary>
    public float GetExtraDistance()
    {
        if (Train.TargetStation.noOfCarriages <= MaxCarriagesInView) return 0;
        float aspect = Camera.GetCameraOf(cameraController).Aspect;
        float narrowness = GeometryClasses.GetNormalizedProgressValue(aspect, WideAspect, NarrowAspect, clamp: true);
        return narrowness * ExtraDistanceForLongTrain;
    }

    /// <summary>Returns the camera height and look-at point, interpolated while the train is between two stations.</summary>
    public (float Height, Vector3 Pivot) GetHeightAndPivot()
    {
        if (Train.TargetStation is { OverrideFocus: true } focus) return (focus.camGyroPosRef.Position.Y, focus.camGyroPivotRef.Position);
        float trackPosition = Train.FloatTransitionValue;
        float progress = trackPosition - MathF.Floor(trackPosition);
        TrainStation left = GetStation(MathF.Floor(trackPosition));
        TrainStation right = GetStation(MathF.Ceiling(trackPosition));
        float height = float.Lerp(left.camGyroPosRef.Position.Y, right.camGyroPosRef.Position.Y, progress);
        var pivot = Vector3.Lerp(left.camGyroPivotRef.Position, right.camGyroPivotRef.Position, progress);
        return (height, pivot);
    }

    TrainStation GetStation(float index) => Train.stations[Utils.Mod((int)index, Train.stations.Length)];
}
