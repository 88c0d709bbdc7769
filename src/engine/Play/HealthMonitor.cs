namespace Toybox;

/// <summary>
/// Watches all components with an <see cref="IHealthCheck"/>, and reports those that have had a problem for too long. Objects that have
/// never been healthy are not reported, since they are intentionally out of play.
/// </summary>
sealed class HealthMonitor(FaultLog faults, double timeoutSeconds)
{
    readonly List<IHealthCheck> healthChecks = [];
    readonly Dictionary<IHealthCheck, double> lastHealthy = [];

    /// <summary>
    /// Records which objects are currently healthy. Called every frame, since some objects are without a problem only for a moment between
    /// two inspections.
    /// </summary>
    public void UpdateHealthy()
    {
        foreach (var healthCheck in healthChecks)
            if (((Component)healthCheck).IsAlive() && healthCheck.Problem is null) lastHealthy[healthCheck] = Time.UnscaledNow;
    }

    /// <summary>Finds all components with a health check in the loaded scenes, and reports their lasting problems.</summary>
    public void Inspect()
    {
        FindHealthChecks();
        double now = Time.UnscaledNow;
        foreach (var healthCheck in healthChecks)
        {
            if (healthCheck.Problem is not { } problem) lastHealthy[healthCheck] = now;
            else if (now - lastHealthy.GetValueOrDefault(healthCheck, now) > timeoutSeconds)
                faults.Add(((Component)healthCheck).Transform, $"{problem}, for more than {timeoutSeconds} seconds");
        }
    }

    void FindHealthChecks()
    {
        healthChecks.Clear();
        foreach (var scene in Scenes.Loaded)
            foreach (var root in scene.RootList) root.Object.GetAllInChildren(healthChecks);
        foreach (var destroyed in lastHealthy.Keys.Except(healthChecks).ToList()) lastHealthy.Remove(destroyed);
    }
}
