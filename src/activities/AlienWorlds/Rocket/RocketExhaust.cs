namespace Mobbi.SpaceShuttle;

/// <summary>Exhaust of the rocket: the flames of its engines, and the dust on the ground.</summary>
sealed class RocketExhaust(RocketLauncher_RCKT launcher)
{
    /// <summary>Starts the exhaust. Only the engines of the flying rocket burn, not the ones that have stayed on the ground.</summary>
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
