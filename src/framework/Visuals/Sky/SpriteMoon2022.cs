namespace Mobbi;

/// <summary>Moon that follows the camera, and bounces when tapped.</summary>
public class SpriteMoon2022 : AbstractTappable
{
    // Duration of the moon's bounce, during which further taps are ignored, in seconds.
    const float AnimationDuration = 2.4f;

    static readonly int bounceTrigger = Animator.Hash("Bounce");

    /// <summary>Animator of the moon, with the trigger "Bounce".</summary>
    public Animator? animator;

    public AudioVarriables audioVarriables;

    CameraFollower cameraFollower = null!;
    Cooldown bounce;

    public record struct AudioVarriables(SoundSource? ASource, SoundClip? MoonClip);

    protected override void OnStarted() => cameraFollower = new(Transform, Transform.Position.Y);

    protected override void OnLateUpdate() => cameraFollower.Follow();

    protected override void HandleTap()
    {
        if (bounce.IsActive) return;
        animator.AliveOrNull()?.SetTrigger(bounceTrigger);
        audioVarriables.ASource.AliveOrNull()?.PlayOneShot(audioVarriables.MoonClip);
        bounce.Start(this, AnimationDuration);
    }

    protected override void OnFocus(bool hasFocus)
    {
        if (!hasFocus) StopCoroutines();
    }
}
