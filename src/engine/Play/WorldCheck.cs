namespace Toybox;

/// <summary>
/// Detects errors in a running world: logged errors, invalid transforms, lost or stuck objects, coroutine leaks, and a game that no longer
/// responds.
/// </summary>
sealed class WorldCheck : IDisposable
{
    readonly FaultLog faults = new();
    readonly TransformCheck transforms;
    readonly HealthMonitor health;
    readonly StandstillCheck standstill;
    readonly CoroutineCheck coroutines;

    /// <summary>Starts collecting errors.</summary>
    /// <param name="timeoutSeconds">How long a possibly temporary problem may last before it is reported as an error, in seconds.</param>
    public WorldCheck(double timeoutSeconds)
    {
        transforms = new(faults);
        health = new(faults, timeoutSeconds);
        standstill = new(faults, timeoutSeconds);
        coroutines = new(faults);
        Log.LineWritten += AddLoggedError;
    }

    /// <summary>Descriptions of the first 20 distinct errors, in order of occurrence.</summary>
    public IReadOnlyList<string> Faults => faults.Descriptions;

    /// <summary>
    /// Lowest number of running coroutines in the second minute and in the latest minute of the scene that was played the longest. A
    /// growing number indicates a leak. Null if no scene was played for two minutes.
    /// </summary>
    public (int Early, int Late)? MinCoroutineCounts => coroutines.MinCounts;

    /// <summary>Checks the current state of the world. Called about twice per second.</summary>
    /// <param name="touchCount">Total number of touches so far.</param>
    /// <param name="targetCount">Number of objects that can currently be touched.</param>
    public void Inspect(int touchCount, int targetCount)
    {
        transforms.Inspect();
        health.Inspect();
        coroutines.Inspect();
        standstill.Inspect(transforms.StateHash, touchCount, targetCount);
    }

    /// <summary>
    /// Records which components are healthy in this frame; see <see cref="IHealthCheck"/>. Called every frame, because
    /// <see cref="Inspect"/> could miss a component that recovers only briefly.
    /// </summary>
    public void UpdateHealthy() => health.UpdateHealthy();

    /// <summary>
    /// Called every frame instead of <see cref="UpdateHealthy"/> while the player is away from the scene; see
    /// <see cref="HealthMonitor.SkipHealthy"/>.
    /// </summary>
    public void SkipHealthy() => health.SkipHealthy();

    public void Dispose() => Log.LineWritten -= AddLoggedError;

    void AddLoggedError(Log.Line line)
    {
        if (line.Level >= Log.Level.Error) faults.Add(line.Text, line.Trace);
    }
}
