namespace Toybox.Engine.Tests;

public sealed class HealthMonitorTests
{
    const double TimeoutSeconds = 60;

    // The player comes again and again. Each visit is too short for the timeout.
    const double VisitSeconds = 10;
    const double SecondsBetweenVisits = 20;

    /// <summary>Test double for a component whose health depends on the visits.</summary>
    sealed class Patient : Component, IHealthCheck
    {
        public bool isIll;

        public string? Problem => isIll ? "has a cold" : null;
    }

    [Theory]
    [InlineData(false, TimeoutSeconds)]
    [InlineData(true, 5 * (VisitSeconds + SecondsBetweenVisits) + VisitSeconds)]
    public void Time_between_visits_counts_unless_the_component_recovers(bool recoversBetweenVisits, double expectedSeconds)
    {
        var patient = PlaySession.Open<Yard>().Find("Ball").Add<Patient>();
        var faults = new FaultLog();
        var monitor = new HealthMonitor(faults, TimeoutSeconds);
        monitor.Inspect();
        double start = Time.UnscaledNow;
        double elapsed = 0;

        for (; faults.Descriptions.Count == 0 && elapsed < 2 * expectedSeconds; elapsed = Time.UnscaledNow - start)
        {
            bool isVisit = elapsed % (VisitSeconds + SecondsBetweenVisits) < VisitSeconds;
            patient.isIll = isVisit || !recoversBetweenVisits;
            World.Step();
            if (isVisit) monitor.UpdateHealthy();
            else monitor.SkipHealthy();
            if (isVisit) monitor.Inspect();
        }

        Assert.Equal(expectedSeconds, elapsed, tolerance: .1);
    }
}
