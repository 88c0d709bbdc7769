namespace Mobbi;

/// <summary>A moon that rides along with the camera and bounces when it is tapped.</summary>
public class SpriteMoon2022 : AbstractTappable
{
    // Seconds.
    const float AnimationDuration = 2.4f;

    static readonly int bounceTrigger = Animator.Hash("Bounce");

    /// <summary>Answers to "Bounce".</summary>
    public Animator? animator;

    public AudioVarriables audioVarriables;

    CameraFollower ride = null!;
    bool isAnimating;

    public record struct AudioVarriables(SoundSource? ASource, SoundClip? MoonClip);

    protected override void HandleTap()
    {
        if (isAnimating) return;
        isAnimating = true;
        animator.OrNull()?.SetTrigger(bounceTrigger);
        audioVarriables.ASource.OrNull()?.PlayOneShot(audioVarriables.MoonClip);
        After(AnimationDuration, () => isAnimating = false);
    }

    protected override void OnStarted() => ride = new(Transform, Transform.Position.Y);

    // Routines end when it is switched off: it would never answer again.
    protected override void OnDisabled() => isAnimating = false;

    protected override void OnLateUpdate() => ride.Follow();

    protected override void OnFocus(bool hasFocus)
    {
        if (hasFocus) return;
        StopCoroutines();
        isAnimating = false;
    }
}
