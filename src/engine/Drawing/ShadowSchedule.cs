namespace Toybox;

/// <summary>
/// Schedules the updates of a shadow map: every few frames, and immediately when the shadow bounds have moved far with the camera.
/// </summary>
/// <param name="interval">Update interval, in frames.</param>
/// <param name="offset">Number of frames by which the updates are shifted, so that two maps are not updated in the same frame.</param>
sealed class ShadowSchedule(int interval, int offset = 0)
{
    // Distance that the shadow bounds can move before the shadow map is updated immediately, in units at a toy scale of 1.
    const float MaxDrift = 3;

    // Centre of the shadow bounds at the last update. Null if the shadow map must be updated.
    Vector3? updatedCentre;

    /// <summary>Whether the shadow map must be updated in the given frame.</summary>
    public bool IsDue(int frame, Lighting lighting) => (frame + offset) % interval == 0 || HasMovedFar(lighting);

    /// <summary>Records that the shadow map has been updated.</summary>
    public void OnUpdated(Lighting lighting) => updatedCentre = lighting.ShadowBounds.Centre;

    /// <summary>Marks the shadow map as outdated, so that it is updated before its next use.</summary>
    public void Invalidate() => updatedCentre = null;

    bool HasMovedFar(Lighting lighting) =>
        updatedCentre is not { } centre || Vector3.Distance(lighting.ShadowBounds.Centre, centre) > MaxDrift * lighting.ToyScale;
}
