namespace Mobbi.SpaceExplorers;

/// <summary>
/// Component for a place on the planet at which a <see cref="PlanetSurface"/> is shown. The surface is only replaced while it is off the
/// screen.
/// </summary>
public sealed class PlanetSurfacePoint : Component
{
    /// <summary>Horizontal distance from the camera within which the surface section may be visible, in units.</summary>
    const float VisibleDistance = 15;

    Coroutine? replacing;

    public PlanetSurface? ActiveSurface { get; private set; }

    bool IsNearCamera => MathF.Abs(Camera.GetCameraOf(this).Transform.Position.X - Transform.Position.X) < VisibleDistance;

    /// <summary>
    /// Replaces the surface section with a copy of a prefab as soon as the section is off the screen. Cancels any previous request that is
    /// still pending.
    /// </summary>
    /// <param name="prepare">Called with the new surface section before it becomes visible.</param>
    public void SetNewSurface(PlanetSurface template, Action<PlanetSurface> prepare) =>
        Restart(ref replacing, EnablingNewSurface(template, prepare));

    IEnumerator<Wait> EnablingNewSurface(PlanetSurface template, Action<PlanetSurface> prepare)
    {
        while (ActiveSurface is not null && IsNearCamera) yield return Wait.NextFrame;
        ActiveSurface?.Object.Destroy();
        var surface = template.Object.Copy(Transform, isActive: true).Require<PlanetSurface>();
        ActiveSurface = surface;
        surface.Transform.LocalPosition = default;
        surface.Settle();
        prepare(surface);
    }

    protected override void OnUpdate() => ActiveSurface?.Object.IsActive = IsNearCamera;
}
