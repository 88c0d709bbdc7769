namespace Mobbi.RescueAdventure;

/// <summary>Door of the fire station. Tapping it makes it fly open and fall shut. It bumps the dog if the dog is resting nearby.</summary>
public sealed class DoorOpen : Component, IPointerClick
{
    /// <summary>Rotation of the open door, in degrees.</summary>
    const float OpenAngle = 45.5f;

    /// <summary>Time that the door takes to open, in seconds.</summary>
    const float OpenTime = .2f;

    /// <summary>Time that the door takes to close, in seconds.</summary>
    const float CloseTime = .4f;

    /// <summary>Maximum horizontal distance between the dog and the hydrant for the door to hit the dog, in units.</summary>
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

    /// <summary>Whether the dog is resting (standing still, sitting or peeing), so that the door can startle it.</summary>
    public bool CanDogBeStartled() => fireDogRef.IsResting;

    IEnumerator<Wait> OpenAndShut()
    {
        aSource.PlayOneShot(doorOpenSqueak);
        yield return Over(OpenTime, progress => Transform.LocalEulerAngles = new(0, OpenAngle * progress, 0));
        bool isDogNearby = MathF.Abs(fireDogRef.Transform.Position.X - hydrantTransform.Position.X) < HitDistance;
        if (isDogNearby && !fireDogRef.IsRunningAway && CanDogBeStartled())
        {
            fireDogRef.FlinchFromDoor();
            aSource.PlayOneShot(barkClip);
        }
        aSource.PlayOneShot(doorClosedSqueak);
        yield return Over(CloseTime, progress => Transform.LocalEulerAngles = new(0, OpenAngle * (1 - progress), 0));
    }
}
