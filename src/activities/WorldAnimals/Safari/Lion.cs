namespace Mobbi.WorldAnimals;

/// <summary>Lion that roars when tapped. The roar shakes the camera and frightens the other characters.</summary>
public sealed class Lion : Animal
{
    /// <summary>Z coordinate of the lion while dragged.</summary>
    public float overrideZDragCoordinate;

    public SoundClip bigRoar = null!;

    /// <summary>Characters frightened by the lion's roar.</summary>
    public Animal[] freakables = [];

    protected override void OnStarted()
    {
        base.OnStarted();
        RunCoroutine(TailAnimation.SwishPeriodically(SwishTail));
    }

    public void SwishTail() => animator.SetTrigger("TailSwish");

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        // Another tap would restart the animation before the roar.
        if (isInAir || animator.IsInState(SafariAnimators.Roar)) return;
        SetTriggerBriefly("Roar", resetAfter: .15f);
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
    }

    /// <summary>Plays the sound of the roar. Called when the roar begins in the animation.</summary>
    public void PlayBigRoarAudio() => PlayOnce(bigRoar);

    /// <summary>Shakes the camera. Called when the roar begins in the animation.</summary>
    public void ShakeCamera() => CameraEffects.Instance.AliveOrNull()?.ShakeCamera();

    /// <summary>Frightens the characters in <see cref="freakables"/>. Called when the roar begins in the animation.</summary>
    public void FreakFreakables()
    {
        foreach (var animal in freakables) animal.FreakOut(Transform);
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        SavannaActivityController.Instance?.MakeOthersWatch(this);
    }

    protected override void HandleOnDragEnd(PointerEvent eventData) =>
        SavannaActivityController.Instance?.MakeOthersLookAround(except: this);

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, overrideZDragCoordinate));
}
