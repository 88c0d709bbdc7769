namespace Mobbi;

/// <summary>
/// Converts between poses of the camera rig and transition values. A transition value is the position of the view in the row of sub-scenes:
/// 0 at the first sub-scene, 1 at the second, and so on. Below 0 and above the last index, the view is between the last and the first
/// sub-scene.
/// </summary>
static class RigCoordinates
{
    /// <summary>
    /// Returns the transition value for a camera position, for example 2 at the sub-scene with index 2, and 2.5 halfway to the next one.
    /// Null if the nearest loaded sub-scenes to the left and right of the camera are not neighbours.
    /// </summary>
    /// <param name="poses">Rig pose for each sub-scene, by index. Null for sub-scenes that are not loaded.</param>
    /// <param name="cameraX">X coordinate of the camera.</param>
    /// <param name="wrapDistance">Distance between the last and the first sub-scene when the view wraps around, in units.</param>
    public static float? GetTransitionValue(ReadOnlySpan<RigPose?> poses, float cameraX, float wrapDistance)
    {
        if (poses[0] is { } first && cameraX <= first.CameraX) return (cameraX - first.CameraX) / wrapDistance;
        if (poses[^1] is { } last && cameraX >= last.CameraX) return (cameraX - last.CameraX) / wrapDistance + poses.Length - 1;

        (int Index, RigPose Pose)? left = null;
        for (int i = 0; i < poses.Length; i++)
        {
            if (poses[i] is not { } pose) continue;
            if (cameraX <= pose.CameraX) return GetValueBetween(left, (i, pose), cameraX);
            left = (i, pose);
        }
        return left?.Index;
    }

    // Returns the transition value of a camera between two loaded sub-scenes, of which the left one may be missing. Returns null if there
    // are others between them that are not loaded.
    static float? GetValueBetween((int Index, RigPose Pose)? left, (int Index, RigPose Pose) right, float cameraX)
    {
        if (left is not var (leftIndex, leftPose) || cameraX == right.Pose.CameraX) return right.Index;
        bool areNeighbours = leftIndex == right.Index - 1;
        return areNeighbours ? leftIndex + leftPose.GetProgressTo(right.Pose, cameraX) : null;
    }

    /// <summary>Returns the rig pose for a transition value, or null if one of the neighbouring sub-scenes is not loaded.</summary>
    public static RigPose? GetPoseAt(ReadOnlySpan<RigPose?> poses, float transitionValue, float wrapDistance)
    {
        int lastIndex = poses.Length - 1;
        transitionValue = transitionValue.Wrapped(poses.Length);
        int index = Math.Min((int)transitionValue, lastIndex);
        float progress = transitionValue - index;
        if (progress == 0) return poses[index];
        bool wrapsAround = index == lastIndex;
        int nextIndex = wrapsAround ? 0 : index + 1;
        if (poses[index] is not { } left || poses[nextIndex] is not { } right) return null;
        return wrapsAround ? LerpAroundWrap(left, right, progress, wrapDistance) : RigPose.Lerp(left, right, progress);
    }

    // Interpolates height and depth between the last and the first sub-scene. Halfway, the rig wraps around to the other end of the row.
    static RigPose LerpAroundWrap(RigPose last, RigPose first, float progress, float wrapDistance)
    {
        bool isNearLast = progress < .5f;
        var nearest = isNearLast ? last.Moved(progress * wrapDistance) : first.Moved((progress - 1) * wrapDistance);
        var blended = RigPose.Lerp(last, first, progress);
        return new(blended.CameraPosition with { X = nearest.CameraX },
            blended.PivotPosition with { X = nearest.PivotPosition.X });
    }

    /// <summary>Returns the offset by which the rig jumps when the view wraps around from the first to the last sub-scene.</summary>
    public static RigPose GetWrapOffset(RigPose first, RigPose last, float wrapDistance) =>
        new(new(last.CameraX + wrapDistance - first.CameraX, 0, 0),
            new(last.PivotPosition.X + wrapDistance - first.PivotPosition.X, 0, 0));
}
