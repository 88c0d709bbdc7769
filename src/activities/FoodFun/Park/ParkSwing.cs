using AudioId = Mobbi.FoodFun.PizzaParkController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>The swing. A tap gives it one push; a finger pulls it aside, and it swings back.</summary>
public sealed class ParkSwing : PizzaParkStation, IPointerClick, IDragBegin
{
    /// <summary>Turns about its own x axis, and hangs straight down at rest.</summary>
    public Transform seat = null!;

    /// <summary>Degrees.⧉2</summary>
    public float backswingMaxAngle = 30;
    public float frontswingMaxAngle = -30;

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

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!pointer.IsDragging) ClickSwing();
    }

    public void OnDragBegin(PointerEvent pointer) => Restart(ref swinging, DragSwinging(pointer));

    IEnumerator<Wait> ClickSwinging()
    {
        Park.ResetTimeout();
        Sound.Restart("swing_squeak", seat);
        yield return Over(1.4f, progress => SeatAngle = 18 * swingingCurve.Evaluate(progress));
    }

    IEnumerator<Wait> DragSwinging(PointerEvent pointer)
    {
        Park.CancelTimeout();
        (GetOccupant(0) as Human)?.ExpressionChange(HumanExpression.Surprised, 3);
        for (float x = pointer.PressPosition.X; pointer.IsDown;)
        {
            SeatAngle = Math.Clamp(SeatAngle - (pointer.Position.X - x) * swingingSpeed, frontswingMaxAngle, backswingMaxAngle);
            x = pointer.Position.X;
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
        yield return Over(1.35f, progress => SeatAngle = start * (1 - progress - 2 * swingingCurve.Evaluate(progress)));
    }
}
