namespace Mobbi.AmusementPark;

/// <summary>
/// A ride that a finger turns about its upright axis. Taps start it, hurry it on and stop it when it is fast; let go in a drag, it whirls
/// on.
/// </summary>
class Spinner : Component, IPointerDown, IPointerUp, IDragBegin, IDrag, IDragEnd
{
    const float FreeTime = 3;
    const float DegreesPerUnit = 35;
    const float FlingFactor = 50;
    const float FadeTime = .25f;

    /// <summary>Degrees a second, and a second of slowing down.⧉5</summary>
    public float angularFriction = 100;
    public float tapSpinVelocity = 100;
    public float maxSpinVelocity = 200;
    public float stopSpinVelocity = 10;
    public float addSpeedWhenTapSpinVelocity = 20;

    /// <summary>The share that a tap adds to a speed above that.</summary>
    public float addSpeedTapPercentageVelocity = .5f;

    /// <summary>Heard for as long as it spins.</summary>
    public string soundGroupId = "";

    PointerEvent? touchEventData;
    Coroutine? run;
    bool isDragging;

    /// <summary>It begins to spin; it is told to spin; it stops.</summary>
    public event Action<Spinner>? OnStartSpin, EventSpin, EventStop;

    public float SpinVelocity { get; private set; }

    public bool HasSound => soundGroupId != "";

    public virtual void OnPointerDown(PointerEvent pointer)
    {
        if (touchEventData is not { IsDown: true }) touchEventData = pointer;
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (pointer == touchEventData) Restart(ref run, Drag(pointer));
    }

    public void OnDrag(PointerEvent pointer) { }

    public void OnDragEnd(PointerEvent pointer)
    {
        if (pointer == touchEventData) touchEventData = null;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData || pointer.IsDragging) return;
        touchEventData = null;
        OnTap();
    }

    public void OnTap()
    {
        float speed = MathF.Abs(SpinVelocity);
        if (speed > tapSpinVelocity)
        {
            Stop();
            return;
        }
        SpinVelocity = speed > addSpeedWhenTapSpinVelocity ? SpinVelocity * (1 + addSpeedTapPercentageVelocity) : tapSpinVelocity;
        Spin();
    }

    /// <summary>Whoever spins already only has another speed.</summary>
    public void Spin()
    {
        EventSpin?.Invoke(this);
        if (!isDragging && run is not { IsRunning: true }) Restart(ref run, SpinOn());
    }

    public void Stop()
    {
        run?.Stop();
        isDragging = false;
        SpinVelocity = 0;
        if (HasSound) Sound.FadeOut(soundGroupId, FadeTime, Transform);
        EventStop?.Invoke(this);
    }

    public virtual bool Turn(float degrees)
    {
        Transform.Rotate(y: degrees);
        return true;
    }

    IEnumerator<Wait> SpinOn()
    {
        if (MathF.Abs(SpinVelocity) <= stopSpinVelocity)
        {
            SpinVelocity = 0;
            yield break;
        }
        if (HasSound && !Sound.IsPlaying(soundGroupId, Transform)) Sound.Play(soundGroupId, Transform);
        OnStartSpin?.Invoke(this);
        float time = 0;
        // In either direction: a tap may turn it about on the way.
        while (MathF.Abs(SpinVelocity) > stopSpinVelocity)
        {
            SpinVelocity = Math.Clamp(SpinVelocity, -maxSpinVelocity, maxSpinVelocity);
            Turn(Time.Delta * SpinVelocity);
            time += Time.Delta;
            if (time >= FreeTime) SpinVelocity -= MathF.CopySign(angularFriction * Time.Delta, SpinVelocity);
            yield return Wait.Frame;
        }
        Stop();
    }

    IEnumerator<Wait> Drag(PointerEvent pointer)
    {
        isDragging = true;
        SpinVelocity = 0;
        var plane = DragPlane.Through(Transform.Position);
        var camera = Camera.For(this);
        float last = (plane.PointUnder(pointer, camera) ?? Transform.Position).X;
        float degrees = 0;
        while (pointer == touchEventData && pointer.IsDown)
        {
            float now = (plane.PointUnder(pointer, camera) ?? Transform.Position).X;
            degrees = (last - now) * DegreesPerUnit;
            Turn(degrees);
            last = now;
            yield return Wait.Frame;
        }
        isDragging = false;
        SpinVelocity = Math.Clamp(degrees * FlingFactor, -maxSpinVelocity, maxSpinVelocity);
        EventSpin?.Invoke(this);
        yield return Wait.For(SpinOn());
    }
}
