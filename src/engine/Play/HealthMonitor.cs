namespace Toybox;

/// <summary>
/// Watchdog for all components that implement <see cref="IHealthCheck"/>: reports a fault if a component stays unhealthy for longer than
/// the timeout. Components that have never been healthy are ignored, because they are intentionally out of play.
/// </summary>
sealed class HealthMonitor(FaultLog faults, double timeoutSeconds)
{
    readonly List<IHealthCheck> healthChecks = [];
    readonly Dictionary<IHealthCheck, double> lastHealthy = [];

    /// <summary>
    /// Updates the time at which each component was last healthy. Called every frame, because a component may be healthy only briefly
    /// between two inspections.
    /// </summary>
    public void UpdateHealthy()
    {
        foreach (var healthCheck in healthChecks)
            if (ComponentOf(healthCheck).IsAlive() && healthCheck.Problem is null) lastHealthy[healthCheck] = Time.UnscaledNow;
    }

    /// <summary>
    /// Finds the components with a health check in all loaded scenes, and reports those that have been unhealthy for too long.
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
