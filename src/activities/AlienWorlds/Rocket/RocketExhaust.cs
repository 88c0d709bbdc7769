namespace Mobbi.SpaceShuttle;

/// <summary>Exhaust effects of the rocket: engine flames, and dust on the ground.</summary>
sealed class RocketExhaust(RocketLauncher_RCKT launcher)
{
    /// <summary>Starts the flames and the dust. Only engines attached to the rocket burn.</summary>
    public void Start()
    {
        var engines = launcher.rktBricks.Where(brick => brick.Transform.Parent == launcher.rocketPrefab);
        foreach (var system in GetParticles(engines)) system.Play();
    }

    public void Stop()
    {
        foreach (var system in GetParticles(launcher.rktBricks)) system.Stop();
    }

    IEnumerable<ParticleSystem> GetParticles(IEnumerable<KiroBrick_RCKT> engines) =>
        launcher.allDustParticles.Concat(engines.Select(static brick => brick.flame).OfType<ParticleSystem>());
}
