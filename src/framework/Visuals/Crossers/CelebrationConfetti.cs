namespace Mobbi;

/// <summary>
/// Confetti that bursts from the left, top and right edges of the screen, for instance when the player has completed a task.
/// </summary>
/// <example section="Rewards" seen="DoctorDoctor/Heartbeat"/>
public class CelebrationConfetti : Component
{
    // Distance between the confetti emitters and the edges of the screen, in units.
    const float EdgeOffset = .5f;

    /// <summary>Object with an <see cref="IActiveSceneCheck"/> that tells whether the scene of the confetti is showing.</summary>
    public SceneObject? activeSceneCheckObject;

    public ParticleSystem confettiLeft = null!;
    public ParticleSystem confettiCenter = null!;
    public ParticleSystem confettiRight = null!;

    IActiveSceneCheck? activeSceneCheck;
    bool isConfettiPositionSet;

    public bool isActiveScene => activeSceneCheck is { IsActiveScene: true };

    ParticleSystem[] Emitters => [confettiLeft, confettiCenter, confettiRight];

    protected override void OnCreated()
    {
        activeSceneCheck = activeSceneCheckObject?.Get<IActiveSceneCheck>();
        HideConfetti();
    }

    /// <summary>
    /// Places the confetti emitters at the edges of the screen when the camera first arrives at the scene. Later calls have no effect.
    /// </summary>
    public void HandleOnTransitionComplete()
    {
        if (isConfettiPositionSet || Camera.Main is not { } camera) return;
        isConfettiPositionSet = true;
        confettiLeft.Transform.Position = camera.GetLeftEdge(confettiLeft.Transform.Position, EdgeOffset);
        confettiCenter.Transform.Position = camera.GetTopEdge(confettiCenter.Transform.Position, EdgeOffset);
        confettiRight.Transform.Position = camera.GetRightEdge(confettiRight.Transform.Position, EdgeOffset);
    }

    /// <summary>Starts a burst of confetti. Has no effect while another scene is showing.</summary>
    public virtual void RevealConfetti()
    {
        if (!isActiveScene) return;
        foreach (var emitter in Emitters)
        {
            emitter.Object.IsActive = true;
            emitter.Play();
        }
    }

    /// <summary>Removes the remaining confetti when the camera leaves the scene.</summary>
    public void HandleOnTransitionAway() => HideConfetti();

    void HideConfetti()
    {
        foreach (var emitter in Emitters)
        {
            emitter.Stop();
            emitter.Object.IsActive = false;
        }
    }
}
