namespace Mobbi.RescueAdventure;

/// <summary>A door that a tap flings open, and that falls shut again. A dog who sits behind it had better look out.</summary>
public sealed class DoorOpen : Component, IPointerClick
{
    /// <summary>Degrees, and the seconds that it takes to open and to fall shut.⧉3</summary>
    const float Open = -45.5f;
    const float OpenTime = .2f;
    const float CloseTime = .4f;

    /// <summary>How near to the hydrant beside the door a dog is hit.</summary>
    const float HitDistance = 2.1f;

    public FireDog fireDogRef = null!;

    public Transform hydrantTransform = null!;

    public SoundSource aSource = null!;

    public SoundClip barkClip = null!;
    public SoundClip doorOpenSqueak = null!;
    public SoundClip doorClosedSqueak = null!;

    Coroutine? swing;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (swing is not { IsRunning: true }) Restart(ref swing, OpenAndShut());
    }

    /// <summary>It sits or stands there in peace.</summary>
    public bool CanDogBeStartled()
    {
        var dog = fireDogRef.animator;
        return dog.IsInState("Idle") || dog.IsInState("Pee") || dog.IsInState("Sit");
    }

    IEnumerator<Wait> OpenAndShut()
    {
        aSource.PlayOneShot(doorOpenSqueak);
        yield return Over(OpenTime, progress => Transform.LocalAngles = new(0, Open * progress, 0));
        if (!fireDogRef.IsRunningAway && MathF.Abs(fireDogRef.Transform.Position.X - hydrantTransform.Position.X) < HitDistance
            && CanDogBeStartled())
        {
            fireDogRef.animator.SetTrigger("DoorHit");
            aSource.PlayOneShot(barkClip);
        }
        aSource.PlayOneShot(doorClosedSqueak);
        yield return Over(CloseTime, progress => Transform.LocalAngles = new(0, Open * (1 - progress), 0));
    }
}
