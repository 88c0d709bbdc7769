namespace Mobbi.TrainSetGo;

/// <summary>
/// Calculates the camera position for the current focus point. Pans to keep the camera's target, such as the train, in the dead zone in the
/// middle of the screen.
/// </summary>
sealed class FocusFraming(DynamicCamera dynamicCamera, Camera camera)
{
    // Aspect ratio at or below which the additional camera distance for narrow screens applies in full.
    const float NarrowAspect = 1.333f;

    // Aspect ratio at or above which the camera needs no additional distance.
    const float WideAspect = 1.8f;

    // Maximum horizontal distance between the camera and its focus point, in units.
    const float MaxSideOffset = 1.5f;

    /// <summary>Returns the camera position that frames the focus point and, if there is one, the target.</summary>
    public Vector3 GetCameraPosition()
    {
        var focus = dynamicCamera.targetFocusPoint;
        var focusPosition = focus.Transform.Position;
        float narrowness = (WideAspect - Math.Clamp(camera.Aspect, NarrowAspect, WideAspect)) / (WideAspect - NarrowAspect);
        float distance = focus.distance + narrowness * focus.squareScreenOffset;
        var centred = focusPosition - focus.Transform.Forward * distance;
        var target = centred + MeasureFocusCorrection(centred);
        target.X = Math.Clamp(target.X, focusPosition.X - MaxSideOffset, focusPosition.X + MaxSideOffset);
        return target;
    }

    // Returns the focus correction for a camera that looks at the focus point from a position. The edges of the screen can only be measured
    // from the camera's current pose, so the camera takes that pose for a moment.
    Vector3 MeasureFocusCorrection(Vector3 position)
    {
        var transform = camera.Transform;
        var (previousPosition, previousRotation, previousFieldOfView) = (transform.Position, transform.Rotation, camera.FieldOfView);
        transform.SetPose(position, dynamicCamera.targetFocusPoint.Transform.Rotation);
        camera.FieldOfView = dynamicCamera.targetFocusPoint.fieldOfView;
        var correction = GetFocusCorrection();
        transform.SetPose(previousPosition, previousRotation);
        camera.FieldOfView = previousFieldOfView;
        return correction;
    }

    // Returns the smallest camera offset that brings the target object into the dead zone, the middle area of the screen.
    Vector3 GetFocusCorrection()
    {
        if (dynamicCamera.targetTransform.AliveOrNull()?.Position is not { } target) return default;
        var right = camera.Transform.Right;
        float width = dynamicCamera.horizontalFocusCorrectionArea;
        var offset = right * GetRequiredPan(camera.GetLeftEdge(target), camera.GetRightEdge(target), target, right, width);
        if (!dynamicCamera.verticalFocusCorrection) return offset;
        float height = dynamicCamera.verticalFocusCorrectionArea;
        offset.Y += GetRequiredPan(camera.GetBottomEdge(target), camera.GetTopEdge(target), target, Vector3.UnitY, height);
        return offset;
    }

    // Returns the distance that the camera has to pan along a direction to bring a position into the dead zone, in units. The size of the
    // dead zone is a fraction of the distance between the two edges of the screen.
    static float GetRequiredPan(Vector3 firstEdge, Vector3 lastEdge, Vector3 position, Vector3 direction, float deadZoneSize)
    {
        float halfSize = Vector3.Distance(firstEdge, lastEdge) / 2;
        float offset = Vector3.Dot(position - (firstEdge + lastEdge) / 2, direction);
        return MathF.Sign(offset) * MathF.Max(MathF.Abs(offset) - halfSize * deadZoneSize, 0);
    }
}
