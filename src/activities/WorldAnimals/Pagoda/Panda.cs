namespace Mobbi.WorldAnimals;

/// <summary>Panda that watches the matching game and celebrates each pair. It always faces the camera, even while dragged.</summary>
public sealed class Panda : Animal
{
    static readonly Quaternion facingCamera = Angle.LookRotation(-Vector3.UnitZ);

    /// <summary>Z coordinate of the panda while dragged.</summary>
    public float overrideZDragCoordinate;

    public SoundClip pandaTouchClip = null!;

    Coroutine? celebrating;

    protected override void OnStarted()
    {
        base.OnStarted();
        FlickEarsOccasionally();
    }

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        SetTriggerBriefly("TapReact", resetAfter: .15f);
        PlayOnce(pandaTouchClip);
    }

    public void CelebrateOneShot() => SetTriggerBriefly("Happy", resetAfter: .15f);

    /// <summary>Makes the panda cheer at intervals until <see cref="StopCelebrating"/> is called.</summary>
    public void Celebrate() => Restart(ref celebrating, Cheer());

    IEnumerator<Wait> Cheer()
    {
        while (true)
        {
            yield return Wait.Seconds(GameRandom.Range(2, 4f));
            CelebrateOneShot();
        }
    }

    public void StopCelebrating() => celebrating?.Stop();

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(new(0, 0, overrideZDragCoordinate));

    public override Quaternion GetDragRotation(Vector3 dragVelocity) => facingCamera;

    public override Quaternion GetDropRotation() => facingCamera;

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData) =>
        base.HandleOnDragUpdate(position, facingCamera, eventData);
}
