using AudioId = Mobbi.FoodFun.PizzaParkController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>Swing in the park. A tap pushes it once. It can also be pulled to one side and released.</summary>
public sealed class ParkSwing : PizzaParkStation, IPointerClick, IDragBegin
{
    /// <summary>Seat and ropes of the swing. They rotate around the x axis, and hang straight down at 0 degrees.</summary>
    public Transform seat = null!;

    /// <summary>Maximum backward angle of the swing, in degrees.</summary>
    public float backswingMaxAngle = 30;

    /// <summary>Maximum forward angle of the swing, in degrees. Must be negative.</summary>
    public float frontswingMaxAngle = -30;

    /// <summary>Drag sensitivity, in degrees per pixel of horizontal movement.</summary>
    public float swingingSpeed = .2f;

    public KeyframeCurve swingingCurve = new((0, 0), (.25f, .9f), (.58f, -.6f), (.84f, .2f), (1, 0));

    Coroutine? swinging;
    PointerEvent? dragPointer;

    /// <summary>Current angle of the swing in degrees. Positive values are backwards.</summary>
    public float SeatAngle
    {
        get;
        private set
        {
            field = value;
            seat.LocalEulerAngles = new(value, 0, 0);
        }
    }

    Human? Rider => GetOccupant(0) as Human;

    static PizzaParkController Park => PizzaParkController.Instance!;

    /// <summary>Pushes the swing. Has no effect while it is moving, so that quick taps and a second finger do not hold it back.</summary>
    public void ClickSwing()
    {
        Sound.Restart("swing_squeak", seat);
        if (swinging is not { IsRunning: true }) swinging = RunCoroutine(SwingAfterTap());
    }

    IEnumerator<Wait> SwingAfterTap()
    {
        const float TapSwingAngle = 18, TapSwingSeconds = 1.4f;
        float start = SeatAngle;
        Park.ResetTimeout();
        yield return Over(TapSwingSeconds,
            progress => SeatAngle = start * (1 - progress) + TapSwingAngle * swingingCurve.Evaluate(progress));
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsDragging) ClickSwing();
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (dragPointer is { IsDown: true }) return;
        dragPointer = pointer;
        Restart(ref swinging, DragSwinging(pointer));
    }

    IEnumerator<Wait> DragSwinging(PointerEvent pointer)
    {
        Park.CancelTimeout();
        Rider?.ExpressionChange(HumanExpression.Surprised, seconds: 3);
        float previousX = pointer.PressPosition.X;
        while (pointer.IsDown)
        {
            float movement = pointer.Position.X - previousX;
            SeatAngle = Math.Clamp(SeatAngle - movement * swingingSpeed, frontswingMaxAngle, backswingMaxAngle);
            previousX = pointer.Position.X;
            yield return Wait.NextFrame;
        }
        Park.ResetTimeout();
        Rider?.ExpressionChange(HumanExpression.Laughing2, seconds: 3);
        Restart(ref swinging, pointer.MayBeTap ? SwingAfterTap() : RecenterSwing(SeatAngle));
    }

    IEnumerator<Wait> RecenterSwing(float start)
    {
        const float SwingSeconds = 1.35f;
        const float HalfSwings = 3;
        Park.PlayAudio(AudioId.Playground_Swing_Up_Down);
        Park.PlayAudio(AudioId.Playground_Swing_Cheer);
        yield return Over(SwingSeconds,
            progress => SeatAngle = start * (1 - progress) * MathF.Cos(MathF.PI * HalfSwings * progress));
    }
}
