namespace Toybox;

/// <summary>
/// Schedule by which a shadow map is updated: every few frames, and immediately when the shadow bounds have moved far with the camera.
/// </summary>
/// <param name="interval">Number of frames between two updates.</param>
/// <param name="offset">Number of frames by which the updates are shifted, so that two maps are not updated in the same frame.</param>
sealed class ShadowSchedule(int interval, int offset = 0)
{
    // Distance by which the shadow bounds can move before the map is updated immediately, in units at a toy scale of 1.
    const float MaxDrift = 3;

    // Centre of the shadow bounds at the last update, or null if the map is out of date.
    Vector3? updatedCentre;

    /// <summary>Whether the map must be drawn in this frame.</summary>
    public bool IsDue(int frame, Lighting lighting) => (frame + offset) % interval == 0 || HasMovedFar(lighting);

    /// <summary>Notes that the map is drawn now.</summary>
    public void OnUpdated(Lighting lighting) => updatedCentre = lighting.ShadowBounds.Centre;

    /// <summary>Ensures that the map is updated before it is next used.</summary>
    public void Invalidate() => updatedCentre = null;

    bool HasMovedFar(Lighting lighting) =>
        updatedCentre is not { } centre || Vector3.Distance(lighting.ShadowBounds.Centre, centre) > MaxDrift * lighting.ToyScale;
}
