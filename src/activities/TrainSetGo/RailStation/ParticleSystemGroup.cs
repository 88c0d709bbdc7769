namespace Mobbi.TrainSetGo;

/// <summary>Group of particle systems that are played together.</summary>
public class ParticleSystemGroup : Component
{
    public List<ParticleSystem> particleSystems = [];

    public void PlayAll()
    {
        foreach (var system in particleSystems) system.Play();
    }
}
