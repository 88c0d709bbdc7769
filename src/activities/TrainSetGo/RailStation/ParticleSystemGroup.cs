namespace Mobbi.TrainSetGo;

/// <summary>Component for a group of particle systems that are played together.</summary>
public class ParticleSystemGroup : Component
{
    public List<ParticleSystem> particleSystems = [];

    public void PlayAll()
    {
        foreach (var system in particleSystems) system.Play();
    }
}
