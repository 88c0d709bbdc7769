namespace Mobbi;

/// <summary>
/// Calculates the poses of an activity's camera rig at and between its loaded sub-scenes. The poses are not cached, because a sub-scene can
/// move its camera.
/// </summary>
/// <param name="wrapDistance">Distance between the last and the first sub-scene when the view wraps around, in units.</param>
sealed class SubSceneRigPoses(SubSceneRow subScenes, float wrapDistance)
{
    readonly RigPose?[] poses = new RigPose?[subScenes.Count];

    /// <summary>Distance between the last and the first sub-scene when the view wraps around, in units.</summary>
    public float WrapDistance => wrapDistance;

    /// <summary>Index of the last sub-scene. At higher transition values, the view wraps around to the first sub-scene.</summary>
    public int LastIndex => poses.Length - 1;

    /// <summary>
    /// Offset by which the camera rig jumps when the view wraps around from the first to the last sub-scene. Null if one of them is not
    /// loaded.
    /// </summary>
    public RigPose? WrapOffset =>
        GetPose(0) is { } first && GetPose(LastIndex) is { } last ? RigCoordinates.GetWrapOffset(first, last, wrapDistance) : null;

    /// <summary>Returns the pose of the camera rig at a sub-scene, or null if the sub-scene is not loaded.</summary>
    public RigPose? GetPose(int index)
    {
        if (subScenes.GetLoadedData(index) is not { cameraRef: not null, gyroPivotRef: not null } data) return null;
        if (!data.Object.Scene.IsIsolated) return new(data.GetCamRefPosOffsetByScreenRatio(), data.gyroPivotRef.Position);
        // An isolated sub-scene has its own camera, so the rig only represents the sub-scene's position in the row.
        float x = index * Grid.SubSceneSpacing;
        return new RigPose(AbstractSubScene.DefaultCameraPosition, AbstractSubScene.DefaultCameraTarget).Moved(x);
    }

    /// <inheritdoc cref="RigCoordinates.GetPoseAt"/>
    public RigPose? GetPoseAt(float transitionValue) => RigCoordinates.GetPoseAt(CollectPoses(), transitionValue, wrapDistance);

    /// <inheritdoc cref="RigCoordinates.GetTransitionValue"/>
    public float? GetTransitionValue(float cameraX) => RigCoordinates.GetTransitionValue(CollectPoses(), cameraX, wrapDistance);

    /// <summary>
    /// Returns the horizontal offset to the sub-scene at the opposite end of the row during a wrap-around, in units. Null if the view is
    /// not wrapping around.
    /// </summary>
    public float? GetOppositeEndOffset(float transitionValue)
    {
        // Tolerance for a view that has stopped slightly off the position of a sub-scene.
        const float Tolerance = .01f;
        if (LastIndex <= 0) return null;
        if (transitionValue < -Tolerance) return WrapOffset?.CameraX;
        if (transitionValue > LastIndex + Tolerance) return -WrapOffset?.CameraX;
        return null;
    }

    ReadOnlySpan<RigPose?> CollectPoses()
    {
        for (int i = 0; i < poses.Length; i++) poses[i] = GetPose(i);
        return poses;
    }
}
