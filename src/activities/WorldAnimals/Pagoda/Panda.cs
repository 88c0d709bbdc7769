namespace Mobbi.WorldAnimals;

/// <summary>Watches the game and cheers. Wherever a finger carries it, it faces the child.</summary>
public sealed class Panda : Animal
{
    static readonly Quaternion facingChild = Angle.LookRotation(-Vector3.UnitZ);

    /// <summary>The depth in which it is carried.</summary>
    public float overrideZDragCoordinate;

    public SoundClip pandaTouchClip = null!;

    Coroutine? celebrating;

    public void CelebrateOneShot() => Trigger("Happy", .15f);

    public void Celebrate() => Restart(ref celebrating, Cheer());

    public void StopCelebrating() => celebrating?.Stop();

    public override void OnTap(PointerEvent eventData)
    {
        base.OnTap(eventData);
        Trigger("TapReact", .15f);
        PlayOnce(pandaTouchClip);
    }

    public override Plane GetDraggingPlane() => DragPlane.Through(new(0, 0, overrideZDragCoordinate));

    public override Quaternion GetDragRotation(Vector3 dragVelocity) => facingChild;

    public override Quaternion GetDropRotation() => facingChild;

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData) =>
        base.HandleOnDragUpdate(position, facingChild, eventData);

    protected override void OnStarted()
    {
        base.OnStarted();
        FlickEarsOccasionally();
    }

    IEnumerator<Wait> Cheer()
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Range(2, 4f));
            CelebrateOneShot();
        }
    }
}
