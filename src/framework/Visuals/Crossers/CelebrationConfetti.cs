namespace Mobbi;

/// <summary>Confetti from the left, the top and the right edge of the picture, for those who have done it.</summary>
/// <example when="Wins" seen="DoctorDoctor/Heartbeat"/>
public class CelebrationConfetti : Component
{
    // Units beyond the edges.
    const float EdgeOffset = .5f;

    /// <summary>Has a component that knows whether its scene is shown.</summary>
    public SceneObject? activeSceneCheckObject;

    public ParticleSystem confettiLeft = null!;
    public ParticleSystem confettiCenter = null!;
    public ParticleSystem confettiRight = null!;

    IActiveSceneCheck? activeSceneCheck;
    bool isConfettiPositionSet;

    public bool isActiveScene => activeSceneCheck is { IsActiveScene: true };

    ParticleSystem[] All => [confettiLeft, confettiCenter, confettiRight];

    /// <summary>Nothing happens while another scene is shown.</summary>
    public virtual void RevealConfetti()
    {
        if (!isActiveScene) return;
        foreach (var system in All)
        {
            system.Object.IsActive = true;
            system.Play();
        }
    }

    /// <summary>The view has arrived: now the edges are known, and stay.</summary>
    public void HandleOnTransitionComplete()
    {
        if (isConfettiPositionSet || Camera.Main is not { } camera) return;
        isConfettiPositionSet = true;
        confettiLeft.Transform.Position = camera.LeftEdge(confettiLeft.Transform.Position, EdgeOffset);
        confettiCenter.Transform.Position = camera.TopEdge(confettiCenter.Transform.Position, EdgeOffset);
        confettiRight.Transform.Position = camera.RightEdge(confettiRight.Transform.Position, EdgeOffset);
    }

    /// <summary>The view leaves: what still flies is gone.</summary>
    public void HandleOnTransitionAway()
    {
        foreach (var system in All)
        {
            system.Stop();
            system.Object.IsActive = false;
        }
    }

    protected override void OnCreated()
    {
        activeSceneCheck = activeSceneCheckObject?.Get<IActiveSceneCheck>();
        HandleOnTransitionAway();
    }
}
