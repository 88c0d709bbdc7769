namespace Mobbi;

/// <summary>
/// Camera movement to another sub-scene of the row. If the view wraps around, the camera rig moves beyond the end of the row and
/// continues at the other end halfway, which the player does not notice.
/// </summary>
/// <param name="target">Index of the sub-scene at which the rig arrives.</param>
/// <param name="fieldOfView">Field of view at the target in degrees, or 0 for the default.</param>
sealed class RigGlide(CameraRig rig, RigPoses poses, int target, float fieldOfView)
{
    RigPose goal = poses.GetPose(target) ?? throw new InvalidOperationException($"Sub-scene {target} has no camera pose.");

    // End of the row beyond which the camera rig is moving: -1 for the left end, 1 for the right one. 0 if the rig stays within the row, or
    // after it has wrapped around to the other end.
    int exitSide;

    /// <summary>Whether the camera rig has arrived at the sub-scene.</summary>
    public bool HasArrived => rig.IsAt(goal);

    bool IsLeavingRow => exitSide != 0;

    /// <summary>Makes the camera rig leave the row at the end where the given sub-scene is, and re-enter at the other end.</summary>
    public void WrapAroundFrom(int start)
    {
        if (poses.GetPose(start) is not { } startPose) return;
        exitSide = start < target ? -1 : 1;
        float offsetBeyondEnd = exitSide * poses.WrapDistance;
        goal = new(goal.CameraPosition with { X = startPose.CameraX + offsetBeyondEnd },
            goal.PivotPosition with { X = startPose.PivotPosition.X + offsetBeyondEnd });
    }

    /// <summary>Moves the camera rig by one frame.</summary>
    /// <param name="transitionValue">See <see cref="TransitionSystem.FloatTransitionValue"/>.</param>
    public void Step(float transitionValue)
    {
        if (IsLeavingRow && IsHalfwayToOtherEnd(transitionValue)) WrapToOtherEnd();
        // The sub-scene can move its camera during the transition.
        if (!IsLeavingRow) goal = poses.GetPose(target) ?? goal;
        rig.StepTowards(goal, fieldOfView);
    }

    bool IsHalfwayToOtherEnd(float transitionValue)
    {
        const float Halfway = .5f;
        return exitSide < 0 ? transitionValue < -Halfway : transitionValue > poses.LastIndex + Halfway;
    }

    void WrapToOtherEnd()
    {
        int direction = -exitSide;
        exitSide = 0;
        if (poses.WrapOffset is { } offset) rig.Pose = rig.Pose.Moved(direction * offset.CameraX, direction * offset.PivotPosition.X);
    }
}
