namespace Mobbi;

/// <summary>Heart that bursts when touched. The touch also returns the camera to its rest position.</summary>
public class KissHeart : Component, IPointerDown
{
    /// <summary>Animator of the heart, with the trigger "Burst".</summary>
    public Animator? animator;

    public SoundClip? burstClip;

    public SoundSource? aSource;

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        animator.AliveOrNull()?.SetTrigger("Burst");
        aSource.AliveOrNull()?.PlayOneShot(burstClip);
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
    }
}
