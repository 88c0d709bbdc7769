namespace Mobbi.TrainSetGo;

/// <summary>Checks where at the station café the player is holding a dragged figure, such as in front of the counter.</summary>
static class GuestPlacement
{
    // Height of a figure's chin, in units. A target between the feet and the chin counts as behind the figure.
    const float ChinHeight = 1.8f;

    /// <summary>
    /// Whether a dragged figure appears in front of a target. Compares their positions on the screen, because the figure is closer to the
    /// camera.
    /// </summary>
    public static bool IsInFrontOf(TSG_Tottle guest, Transform target)
    {
        Vector3 feet = guest.Transform.Position;
        var projectedTarget = ProjectToDepthOf(guest, target);
        var nearestPoint = feet with { Y = Math.Clamp(projectedTarget.Y, feet.Y, feet.Y + ChinHeight) };
        return FoodCounter_PSTP.IsWithinProximity(nearestPoint, projectedTarget, xyThreshold: 1, maxZOffset: 1);
    }

    // Returns the position at which a target would have to be to cover the same place on the screen if it was as near as a figure. The z
    // coordinate remains that of the target.
    static Vector3 ProjectToDepthOf(TSG_Tottle guest, Transform target)
    {
        Vector3 eye = Camera.GetCameraOf(guest).Transform.Position;
        Vector3 targetPosition = target.Position;
        float depthFraction = (guest.Transform.Position.Z - eye.Z) / (targetPosition.Z - eye.Z);
        return Vector3.Lerp(eye, targetPosition, depthFraction) with { Z = targetPosition.Z };
    }
}
