namespace Mobbi;

/// <summary>
/// Converts between poses of the camera rig and transition values. A transition value is the position of the view: 0 at the first
/// sub-scene, 1 at the second, and so on. Below 0 and above the last index, the view is between the last and the first sub-scene.
/// </summary>
static class RigCoordinates
{
    /// <summary>
    /// Returns the transition value for a camera position: the index of a sub-scene if the camera is at that sub-scene, and a fraction if
    /// it is between two. Returns null if one of the neighbouring sub-scenes is not loaded.
    /// </summary>
    /// <param name="poses">Rig pose for each sub-scene, by index. Null for sub-scenes that are not loaded.</param>
    /// <param name="cameraX">X coordinate of the camera.</param>
    /// <param name="loopDistance">Distance between the last sub-scene and the first, in units.</param>
    public static float? GetTransitionValue(ReadOnlySpan<RigPose?> poses, float cameraX, float loopDistance)
    {
        if (poses[0] is { } first && cameraX <= first.CameraPosition.X)
            return (cameraX - first.CameraPosition.X) / loopDistance;
        if (poses[^1] is { } last && cameraX >= last.CameraPosition.X)
            return (cameraX - last.CameraPosition.X) / loopDistance + poses.Length - 1;

        int? lastIndexOnLeft = null;
        for (int i = 0; i < poses.Length; i++)
        {
            if (poses[i] is not { } pose) continue;
            if (cameraX <= pose.CameraPosition.X) return lastIndexOnLeft is null ? i : GetValueUpTo(i, pose, poses, cameraX);
            lastIndexOnLeft = i;
        }
        return lastIndexOnLeft;
    }

    // Returns the transition value of a camera between a sub-scene and its left neighbour, or null if the neighbour is not loaded.
    static float? GetValueUpTo(int index, RigPose pose, ReadOnlySpan<RigPose?> poses, float cameraX)
    {
        if (cameraX == pose.CameraPosition.X) return index;
        return poses[index - 1] is { } neighbour ? index - 1 + neighbour.GetProgressTo(pose, cameraX) : null;
    }

    /// <summary>Returns the rig pose for a transition value. Returns null if one of the neighbouring sub-scenes is not loaded.</summary>
    public static RigPose? GetPose(ReadOnlySpan<RigPose?> poses, float transitionValue, float loopDistance)
    {
        int lastIndex = poses.Length - 1;
        transitionValue = transitionValue.Wrapped(poses.Length);
        int index = Math.Min((int)transitionValue, lastIndex);
        float progress = transitionValue - index;
        if (progress == 0) return poses[index];
        bool isAtSeam = index == lastIndex;
        if (isAtSeam)
            return poses[lastIndex] is { } last && poses[0] is { } first ? LerpAcrossSeam(last, first, progress, loopDistance) : null;
        if (poses[index] is not { } left || poses[index + 1] is not { } right) return null;
        return RigPose.Lerp(left, right, progress);
    }

    // Interpolates height and depth between the last and the first sub-scene. Halfway, the rig jumps to the other end of the row.
    static RigPose LerpAcrossSeam(RigPose last, RigPose first, float progress, float loopDistance)
    {
        bool isNearLast = progress < .5f;
        var nearest = isNearLast ? last.Moved(progress * loopDistance) : first.Moved((progress - 1) * loopDistance);
        var blended = RigPose.Lerp(last, first, progress);
        return new(blended.CameraPosition with { X = nearest.CameraPosition.X },
            blended.PivotPosition with { X = nearest.PivotPosition.X });
    }

    /// <summary>Returns the offset by which the rig jumps between the two ends of the row. The jump is not visible to the player.</summary>
    public static RigPose GetJumpOffset(RigPose first, RigPose last, float loopDistance) =>
        new(new(last.CameraPosition.X + loopDistance - first.CameraPosition.X, 0, 0),
            new(last.PivotPosition.X + loopDistance - first.PivotPosition.X, 0, 0));
}
