namespace Mobbi.RescueAdventure;

/// <summary>
/// A boom that goes up and down at a tap, or goes along with a finger and then decides for itself. It counts in degrees from lying.
/// </summary>
public sealed class Barrier : Component, IPointerDown, IDragBegin, IDrag, IPointerUp
{
    /// <summary>Open; from where it opens by itself; and from where it was pushed too far.⧉3</summary>
    const float Open = 85;
    const float HalfOpenAngle = 40;
    const float MaxOpenAngle = 100;

    /// <summary>Straight up: beyond that it only goes half as far as the finger.</summary>
    const float UprightAngle = 90;

    /// <summary>The finger is below the boom's foot, where it means nothing.</summary>
    const float MinDragAngle = -80;

    /// <summary>Degrees a second from which a let-go is a flick.</summary>
    const float Flick = 45;

    public Transform barrierTransform = null!;

    public SoundSource aSource = null!;

    public SoundClip openClip = null!;
    public SoundClip closeClip = null!;

    PointerEvent? finger;
    Coroutine? measuring;
    Coroutine? swinging;
    bool isDragged;
    float speed;

    public bool IsOpen { get; private set; }

    /// <summary>A locked one feels no fingers, and stays as it is.</summary>
    public bool Interactable
    {
        get;
        set
        {
            field = value;
            foreach (var body in Object.GetAllBelow<Collider>(inactive: true)) body.IsEnabled = value;
            LetGo();
        }
    } = true;

    float RaisedAngle
    {
        get => GeometryClasses.SignedAngle(barrierTransform.LocalAngles.Z);
        set => barrierTransform.LocalAngles = new(0, 0, value);
    }

    public void Raise()
    {
        IsOpen = true;
        Swing(Open, Easing.Back.Out);
        aSource.PlayOneShot(openClip);
    }

    public void Lower()
    {
        IsOpen = false;
        Swing(0, Easing.Bounce.Out);
        aSource.PlayOneShot(closeClip);
    }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (this.finger is not null) return;
        this.finger = pointer;
        isDragged = false;
        swinging?.Stop();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (pointer != this.finger) return;
        isDragged = true;
        Restart(ref measuring, MeasureSpeed());
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (pointer != this.finger) return;
        if (DragPlane.Through(barrierTransform.Position).PointUnder(pointer, Camera.For(this)) is not { } point) return;
        var offset = point - barrierTransform.Position;
        float angle = float.RadiansToDegrees(MathF.Atan2(offset.Y, offset.X));
        if (angle < MinDragAngle) return;
        angle = Math.Clamp(angle, 0, 180);
        RaisedAngle = angle > UprightAngle ? (UprightAngle + angle) / 2 : angle;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != this.finger) return;
        LetGo();
        if (isDragged ? RaisedAngle <= MaxOpenAngle
            && (MathF.Abs(speed) < Flick ? RaisedAngle >= HalfOpenAngle : speed > 0) : !IsOpen) Raise();
        else Lower();
    }

    void LetGo()
    {
        finger = null;
        measuring?.Stop();
        swinging?.Stop();
    }

    void Swing(float angle, Func<float, float> ease)
    {
        var to = Angle.Euler(0, 0, angle);
        Restart(ref swinging, Hinge.Swing(barrierTransform, to, Hinge.SecondsBetween(barrierTransform.LocalRotation, to), ease));
    }

    IEnumerator<Wait> MeasureSpeed()
    {
        const float Interval = .05f;
        speed = 0;
        for (float before = RaisedAngle; ; before = RaisedAngle)
        {
            yield return Wait.Seconds(Interval);
            speed = (RaisedAngle - before) / Interval;
        }
    }
}
