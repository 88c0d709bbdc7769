namespace Mobbi.TrainSetGo;

/// <summary>Several sprays that go off together.</summary>
public class ParticleSystemGroup : Component
{
    public List<ParticleSystem> particleSystems = [];

    public void PlayAll()
    {
        foreach (var system in particleSystems) system.Play();
    }
}
