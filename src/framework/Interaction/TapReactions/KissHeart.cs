namespace Mobbi;

/// <summary>A heart that bursts when it is touched.</summary>
public class KissHeart : Component, IPointerDown
{
    /// <summary>Animator with the trigger "Burst".</summary>
    public Animator? animator;

    public SoundClip? burstClip;

    public SoundSource? aSource;

    public virtual void OnPointerDown(PointerEvent eventData)
    {
        animator.OrNull()?.SetTrigger("Burst");
        aSource.OrNull()?.PlayOneShot(burstClip);
        CameraEffects.Instance.OrNull()?.ResetCamera();
    }
}
