namespace Mobbi;

/// <summary>
/// Smooth movement of the camera rig to another sub-scene in the row. To wrap around, the rig moves beyond one end of the row and jumps to
/// the other end halfway, which the player does not notice.
/// </summary>
/// <param name="target">Index of the target sub-scene.</param>
/// <param name="fieldOfView">Field of view at the target in degrees, or 0 for the default.</param>
sealed class RigGlide(CameraRig rig, SubSceneRigPoses poses, int target, float fieldOfView)
{
    RigPose targetPose = poses.GetPose(target) ?? throw new InvalidOperationException($"Sub-scene {target} has no camera pose.");

    // End of the row beyond which the camera rig moves during a wrap-around. Null if there is none, or after the rig has wrapped around.
    RowExit? exit;

    /// <summary>Whether the camera rig has arrived at the target sub-scene.</summary>
    public bool HasArrived => rig.IsAt(Goal);

    RigPose Goal => exit?.Goal ?? targetPose;

    /// <summary>
    /// Makes the camera rig wrap around: it leaves the row at the end where the given sub-scene is, and re-enters at the other end.
    /// </summary>
    public void WrapAroundFrom(int start)
    {
        if (poses.GetPose(start) is not { } startPose) return;
        int side = start < target ? -1 : 1;
        float offsetBeyondEnd = side * poses.WrapDistance;
        exit = new(side, new(targetPose.CameraPosition with { X = startPose.CameraX + offsetBeyondEnd },
            targetPose.PivotPosition with { X = startPose.PivotPosition.X + offsetBeyondEnd }));
    }

    /// <summary>Moves the camera rig by one frame.</summary>
    /// <param name="transitionValue">See <see cref="TransitionSystem.FloatTransitionValue"/>.</param>
    public void Step(float transitionValue)
    {
        if (exit is { } rowExit && IsHalfwayToOtherEnd(rowExit.Side, transitionValue)) ReenterFrom(rowExit.Side);
        // The sub-scene can move its camera during the transition.
        if (exit is null) targetPose = poses.GetPose(target) ?? targetPose;
        rig.StepTowards(Goal, fieldOfView);
    }

    bool IsHalfwayToOtherEnd(int exitSide, float transitionValue)
    {
        const float Halfway = .5f;
        return exitSide < 0 ? transitionValue < -Halfway : transitionValue > poses.LastIndex + Halfway;
    }

    // Moves the camera rig from beyond one end of the row to the same distance before the other end.
    void ReenterFrom(int exitSide)
    {
        exit = null;
        int direction = -exitSide;
        if (poses.WrapOffset is { } offset) rig.Pose = rig.Pose.Moved(direction * offset.CameraX, direction * offset.PivotPosition.X);
    }

    /// <summary>End of the row where the camera rig leaves it to wrap around.</summary>
    /// <param name="Side">-1 for the left end, 1 for the right one.</param>
    /// <param name="Goal">Pose beyond the end towards which the rig moves.</param>
    readonly record struct RowExit(int Side, RigPose Goal);
}
