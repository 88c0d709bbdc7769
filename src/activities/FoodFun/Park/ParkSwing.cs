using AudioId = Mobbi.FoodFun.PizzaParkController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>The swing. A tap gives it one push; a finger pulls it aside, and it swings back.</summary>
public sealed class ParkSwing : PizzaParkStation, IPointerClick, IDragBegin
{
    /// <summary>Turns about its own x axis, and hangs straight down at rest.</summary>
    public Transform seat = null!;

    /// <summary>Degrees.</summary>
    public float backswingMaxAngle = 30, frontswingMaxAngle = -30;

    /// <summary>Degrees for each pixel that a finger goes sideways.</summary>
    public float swingingSpeed = .2f;

    public KeyCurve swingingCurve = new((0, 0), (.25f, .9f), (.58f, -.6f), (.84f, .2f), (1, 0));

    Coroutine? swinging;

    /// <summary>Degrees backwards; below 0 forwards.</summary>
    public float SeatAngle
    {
        get;
        private set => seat.LocalAngles = new(field = value, 0, 0);
    }

    static PizzaParkController Park => PizzaParkController.Instance!;

    public void ClickSwing() => Restart(ref swinging, ClickSwinging());

    public void OnPointerClick(PointerEvent finger)
    {
        if (!finger.IsDragging) ClickSwing();
    }

    public void OnDragBegin(PointerEvent finger) => Restart(ref swinging, DragSwinging(finger));

    IEnumerator<Wait> ClickSwinging()
    {
        Park.ResetTimeout();
        Sound.Restart("swing_squeak", seat);
        yield return Over(1.4f, share => SeatAngle = 18 * swingingCurve.At(share));
    }

    IEnumerator<Wait> DragSwinging(PointerEvent finger)
    {
        Park.CancelTimeout();
        (GetOccupant(0) as Human)?.ExpressionChange(HumanExpression.Surprised, 3);
        for (float x = finger.PressPosition.X; finger.IsDown;)
        {
            SeatAngle = Math.Clamp(SeatAngle - (finger.Position.X - x) * swingingSpeed, frontswingMaxAngle, backswingMaxAngle);
            x = finger.Position.X;
            yield return Wait.Frame;
        }
        Park.ResetTimeout();
        (GetOccupant(0) as Human)?.ExpressionChange(HumanExpression.Laughing2, 3);
        Restart(ref swinging, RecenterSwing(SeatAngle));
    }

    IEnumerator<Wait> RecenterSwing(float start)
    {
        Park.PlayAudio(AudioId.Playground_Swing_Up_Down);
        Park.PlayAudio(AudioId.Playground_Swing_Cheer);
        yield return Over(1.35f, share => SeatAngle = start * (1 - share - 2 * swingingCurve.At(share)));
    }
}
