namespace Toybox;

/// <summary>
/// Watchdog for components with an <see cref="IHealthCheck"/>: reports an error if a component has a problem for longer than the timeout.
/// Ignores components that have never been healthy, because they are intentionally out of play.
/// </summary>
sealed class HealthMonitor(FaultLog faults, double timeoutSeconds)
{
    readonly List<IHealthCheck> healthChecks = [];

    // Time at which each component was last healthy, plus the time that SkipHealthy has left out since then.
    readonly Dictionary<IHealthCheck, double> lastHealthy = [];

    /// <summary>
    /// Records which components are healthy in this frame. Called every frame, because <see cref="Inspect"/> could miss a component that
    /// recovers only briefly.
    /// </summary>
    public void UpdateHealthy()
    {
        foreach (var healthCheck in healthChecks)
            if (ComponentOf(healthCheck).IsAlive() && healthCheck.Problem is null) lastHealthy[healthCheck] = Time.UnscaledNow;
    }

    /// <summary>
    /// Records which components are healthy in this frame, while the player is away from the scene. Such a frame neither counts towards
    /// the timeout nor restarts it, because a component may be healthy only while nobody can touch it.
    /// </summary>
    public void SkipHealthy()
    {
        foreach (var healthCheck in healthChecks)
            if (ComponentOf(healthCheck).IsAlive() && healthCheck.Problem is null && lastHealthy.ContainsKey(healthCheck))
                lastHealthy[healthCheck] += Time.UnscaledDelta;
    }

    /// <summary>
    /// Checks all components with a health check in the loaded scenes, and reports those that have been unhealthy for too long.
    /// </summary>
    public void Inspect()
    {
        FindHealthChecks();
        double now = Time.UnscaledNow;
        foreach (var healthCheck in healthChecks)
        {
            if (healthCheck.Problem is not { } problem) lastHealthy[healthCheck] = now;
            else if (now - lastHealthy.GetValueOrDefault(healthCheck, now) > timeoutSeconds)
                faults.Add(ComponentOf(healthCheck).Transform, $"{problem}, for more than {timeoutSeconds} seconds");
        }
    }

    // Only components can have a health check.
    static Component ComponentOf(IHealthCheck healthCheck) => (Component)healthCheck;

    void FindHealthChecks()
    {
        healthChecks.Clear();
        foreach (var scene in Scenes.Loaded)
            foreach (var root in scene.RootList) root.Object.GetAllInChildren(healthChecks);
        foreach (var destroyed in lastHealthy.Keys.Except(healthChecks).ToList()) lastHealthy.Remove(destroyed);
    }
}
