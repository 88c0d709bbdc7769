namespace Mobbi.WorldAnimals;

/// <summary>Roars when it is tapped, so that the ground shakes and everybody takes fright.</summary>
public sealed class Lion : Animal
{
    /// <summary>The depth in which it is carried.</summary>
    public float overrideZDragCoordinate;

    public SoundClip bigRoar = null!;

    /// <summary>Whom it frightens.</summary>
    public Animal[] freakables = [];

    public void SwishTail() => animator.SetTrigger("TailSwish");

    /// <summary>These three come from the roar's movement.</summary>
    public void ShakeCamera() => CameraEffects.Instance.OrNull()?.ShakeCamera();

    /// <inheritdoc cref="ShakeCamera"/>
    public void FreakFreakables()
    {
        foreach (var animal in freakables) animal.FreakOut(Transform);
    }

    /// <inheritdoc cref="ShakeCamera"/>
    public void PlayBigRoarAudio() => PlayOnce(bigRoar);

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, overrideZDragCoordinate));

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        if (isInAir) return;
        Trigger("Roar", .15f);
        CameraEffects.Instance.OrNull()?.ResetCamera();
    }

    public override void OnBeginDrag(PointerEvent eventData)
    {
        base.OnBeginDrag(eventData);
        SavannaActivityController.Instance?.AllWatch(this);
    }

    public override void DragEnd(PointerEvent eventData)
    {
        base.DragEnd(eventData);
        SavannaActivityController.Instance?.AllLookAround(except: this);
        if (IsClumsyTap(eventData)) OnTap(eventData);
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        Run(TailSwishing.SwishAtIntervals(SwishTail));
    }
}
