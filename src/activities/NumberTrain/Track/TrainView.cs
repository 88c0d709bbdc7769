namespace Mobbi.NumberTrain;

/// <summary>Calculates the camera position for a view of the train, depending on its station and its length.</summary>
sealed class TrainView(TrainCameraController cameraController)
{
    /// <summary>Aspect ratio at or above which a long train needs no additional camera distance.</summary>
    const float WideAspect = 16f / 9;

    /// <summary>
    /// Aspect ratio at or below which the camera moves back by the whole <see cref="ExtraDistanceForLongTrain"/> for a long train.
    /// </summary>
    const float NarrowAspect = 4f / 3;

    /// <summary>Additional camera distance for a train with three carriages on a narrow screen, in units.</summary>
    const float ExtraDistanceForLongTrain = 4.6f;

    /// <summary>Maximum number of carriages that fit into the normal view.</summary>
    const int MaxCarriagesInView = 2;

    Train Train => cameraController.train;

    /// <summary>Returns the additional camera distance for the current length of the train, in units.</summary>
    public float GetExtraDistance()
    {
        if (Train.TargetStation.noOfCarriages <= MaxCarriagesInView) return 0;
        float aspect = Camera.GetCameraOf(cameraController).Aspect;
        float narrowness = GeometryClasses.GetNormalizedProgressValue(aspect, WideAspect, NarrowAspect, clamp: true);
        return narrowness * ExtraDistanceForLongTrain;
    }

    /// <summary>Returns the height of the camera and its look-at point. Between two stations, both are interpolated.</summary>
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
