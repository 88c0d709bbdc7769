namespace Mobbi;

/// <summary>
/// Camera movement to another sub-scene of the row. If the view wraps around, the camera rig moves beyond the end of the row and jumps to
/// the other end halfway, which the player does not notice.
/// </summary>
/// <param name="target">Index of the sub-scene at which the rig arrives.</param>
/// <param name="fieldOfView">Field of view at the target in degrees, or 0 for the default.</param>
sealed class RigGlide(CameraRig rig, RigPoses poses, int target, float fieldOfView)
{
    RigPose goal = poses.GetPose(target) ?? throw new InvalidOperationException($"Sub-scene {target} has no camera pose.");

    // Offset of the destination beyond the end of the row, in units. 0 after the camera rig has jumped to the other end.
    float offsetBeyondEnd;

    /// <summary>Whether the camera rig has arrived at the sub-scene.</summary>
    public bool HasArrived => rig.IsAt(goal);

    /// <summary>Makes the camera rig leave the row at the end where the given sub-scene is, and re-enter at the other end.</summary>
    public void WrapAroundFrom(int start)
    {
        if (poses.GetPose(start) is not { } startPose) return;
        offsetBeyondEnd = start < target ? -poses.LoopDistance : poses.LoopDistance;
        goal = new(goal.CameraPosition with { X = startPose.CameraX + offsetBeyondEnd },
            goal.PivotPosition with { X = startPose.PivotPosition.X + offsetBeyondEnd });
    }

    /// <summary>Moves the camera rig by one frame.</summary>
    /// <param name="transitionValue">See <see cref="TransitionSystem.FloatTransitionValue"/>.</param>
    public void Step(float transitionValue)
    {
        const float Halfway = .5f;
        bool isHalfwayToLast = offsetBeyondEnd < 0 && transitionValue < -Halfway;
        bool isHalfwayToFirst = offsetBeyondEnd > 0 && transitionValue > poses.LastIndex + Halfway;
        if (isHalfwayToLast) JumpToOtherEnd(direction: 1);
        else if (isHalfwayToFirst) JumpToOtherEnd(direction: -1);
        // The sub-scene can move its camera during the transition.
        if (offsetBeyondEnd == 0) goal = poses.GetPose(target) ?? goal;
        rig.StepTowards(goal, fieldOfView);
    }

    void JumpToOtherEnd(int direction)
    {
        offsetBeyondEnd = 0;
        if (poses.JumpOffset is { } jump) rig.Pose = rig.Pose.Moved(direction * jump.CameraX, direction * jump.PivotPosition.X);
    }
}
