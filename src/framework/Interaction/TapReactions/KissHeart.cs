namespace Mobbi;

/// <summary>Heart that bursts when it is touched.</summary>
public class KissHeart : Component, IPointerDown
{
    /// <summary>Animator with the trigger "Burst".</summary>
    public Animator? animator;

    public SoundClip? burstClip;

    public SoundSource? aSource;

    public virtual void OnPointerDown(PointerEvent eventData)
    {
        animator.AliveOrNull()?.SetTrigger("Burst");
        aSource.AliveOrNull()?.PlayOneShot(burstClip);
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
    }
}
