namespace Mobbi.SpaceExplorers;

/// <summary>Spawn point for a <see cref="PlanetSurface"/> on the planet. The surface section is only replaced while off-screen.</summary>
public sealed class PlanetSurfacePoint : Component
{
    /// <summary>
    /// Maximum horizontal distance from the camera at which the surface section may be on-screen, in units. On a wide screen, a hill in the
    /// background would disappear in full view if it were much more than three units from the centre of its section.
    /// </summary>
    const float VisibleDistance = 15;

    Coroutine? replacing;

    public PlanetSurface? ActiveSurface { get; private set; }

    bool IsNearCamera => MathF.Abs(Camera.GetCameraOf(this).Transform.Position.X - Transform.Position.X) < VisibleDistance;

    /// <summary>
    /// Replaces the surface section with an instance of a prefab as soon as it is off-screen. Cancels any pending replacement.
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
