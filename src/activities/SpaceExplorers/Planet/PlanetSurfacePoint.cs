namespace Mobbi.SpaceExplorers;

/// <summary>Carries a stretch of ground. A new one takes its place only while nobody looks.</summary>
public sealed class PlanetSurfacePoint : Component
{
    /// <summary>Units from the middle of the picture within which it can be seen.</summary>
    const float VisibleDistance = 15;

    Coroutine? replacing;

    public PlanetSurface? ActiveSurface { get; private set; }

    bool IsSeen => MathF.Abs(Camera.For(this).Transform.Position.X - Transform.Position.X) < VisibleDistance;

    /// <summary>If it was asked for another one before, that never comes.</summary>
    /// <param name="prepare">Sees the new one before anybody else does.</param>
    public void SetNewSurface(PlanetSurface template, Action<PlanetSurface> prepare) =>
        Restart(ref replacing, EnablingNewSurface(template, prepare));

    protected override void OnUpdate() => ActiveSurface?.Object.IsActive = IsSeen;

    IEnumerator<Wait> EnablingNewSurface(PlanetSurface template, Action<PlanetSurface> prepare)
    {
        while (ActiveSurface is not null && IsSeen) yield return Wait.Frame;
        ActiveSurface?.Object.Destroy();
        var surface = ActiveSurface = template.Object.Copy(Transform, isActive: true).Require<PlanetSurface>();
        surface.Transform.LocalPosition = default;
        surface.Settle();
        prepare(surface);
    }
}
