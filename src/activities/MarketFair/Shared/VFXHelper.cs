namespace Mobbi.MarketFair;

/// <summary>Group of particle systems that start and stop together.</summary>
public class VFXHelper : Component
{
    public List<ParticleSystem> particles = [];

    /// <summary>Whether to align the left and right particle systems with the edges of the screen before they start.</summary>
    public bool matchScreenSize;

    public ParticleSystem? leftParticle;
    public ParticleSystem? rightParticle;

    /// <summary>Distance of the left and right particle systems beyond the edges of the screen, in units.</summary>
    public float offset;

    /// <summary>Starts or restarts all particle systems in the group.</summary>
    public void Play()
    {
        if (matchScreenSize) MoveToScreenEdges();
        Stop();
        foreach (var system in particles) system.Play();
    }

    public void Stop()
    {
        foreach (var system in particles)
            if (system.IsPlaying) system.Stop();
    }

    public bool isPlaying() => particles.Exists(static system => system.IsPlaying);

    // Moves the left and right particle systems to the current edges of the view, because the camera may have moved since the last time.
    void MoveToScreenEdges()
    {
        if (Camera.Main is not { } camera) return;
        if (leftParticle is not null)
            leftParticle.Transform.Position = Utils.ScreenLeftPosition(camera, leftParticle.Transform).Add(x: -offset);
        if (rightParticle is not null)
            rightParticle.Transform.Position = Utils.ScreenRightPosition(camera, rightParticle.Transform).Add(x: offset);
    }
}
