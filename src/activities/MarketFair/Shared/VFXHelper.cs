namespace Mobbi.MarketFair;

/// <summary>Component that groups particle systems, so that they start and stop together.</summary>
public class VFXHelper : Component
{
    public List<ParticleSystem> particles = [];

    /// <summary>Whether the left and right particle systems are moved to the edges of the view before they start.</summary>
    public bool matchScreenSize;

    public ParticleSystem? leftParticle;
    public ParticleSystem? rightParticle;

    /// <summary>Distance between the edges of the view and the particle systems outside it, in units.</summary>
    public float offset;

    /// <summary>Starts all particle systems of the group, or restarts those that are still playing.</summary>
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
