using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>Fireworks above the vegetable patch of a helicopter mission.</summary>
public sealed class FarmConfetti : Component
{
    public List<ParticleSystem> confettiParticles = [];

    public void Launch()
    {
        foreach (var system in confettiParticles) system.Play();
        Sound.RaiseEvent(AudioId.FireWorksLong, Transform);
    }
}
