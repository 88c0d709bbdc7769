namespace Mobbi.MarketFair;

/// <summary>Sprays that play and end together.</summary>
public class VFXHelper : Component
{
    public List<ParticleSystem> particles = [];

    /// <summary>Two of them stand at the edges of the picture, so many units beyond.</summary>
    public bool matchScreenSize;

    /// <inheritdoc cref="matchScreenSize"/>
    public ParticleSystem? leftParticle, rightParticle;

    /// <inheritdoc cref="matchScreenSize"/>
    public float offset;

    /// <summary>From the beginning, also if they still play.</summary>
    public void Play()
    {
        if (matchScreenSize) MatchScreen();
        Stop();
        foreach (var system in particles) system.Play();
    }

    public void Stop()
    {
        foreach (var system in particles)
            if (system.IsPlaying) system.Stop();
    }

    public bool isPlaying() => particles.Exists(static system => system.IsPlaying);

    // The edges are where the camera has gone by now.
    void MatchScreen()
    {
        if (Camera.Main is not { } camera) return;
        if (leftParticle is { Transform: var left }) left.Position = Utils.ScreenLeftPosition(camera, left).Add(x: -offset);
        if (rightParticle is { Transform: var right }) right.Position = Utils.ScreenRightPosition(camera, right).Add(x: offset);
    }
}
