using static Mobbi.DoctorDoctor.CheckupHeightController;
using static Mobbi.DoctorDoctor.CheckupSceneController;

namespace Mobbi.DoctorDoctor;

/// <summary>
/// Measuring stick that the player moves along the height chart. If it stops at the patient's height, the height check is complete.
/// Otherwise, it slides down again.
/// </summary>
sealed class MeasuringStick(CheckupHeightController controller)
{
    /// <summary>Minimum height of the measuring stick, in local units of the height chart.</summary>
    const float minHeight = .1f;

    /// <summary>Maximum height of the measuring stick, in local units of the height chart.</summary>
    const float maxHeight = 1.7f;

    /// <summary>Minimum time that the measuring stick takes to move after a tap, in seconds.</summary>
    const float minDuration = .1f;

    /// <summary>Maximum time that the measuring stick takes to move after a tap, in seconds.</summary>
    const float maxDuration = .4f;

    /// <summary>Smoothing rate of the dragged measuring stick, per second. Higher values make it follow the pointer more closely.</summary>
    const float FollowRate = 10;

    /// <summary>Delay before the measuring stick slides down after it has been moved, in seconds.</summary>
    const float timeoutDelay = 1.4f;

    const float BounceSeconds = .4f;

    /// <summary>Direction of the last drag movement, in which the measuring stick bounces first when released.</summary>
    Direction dragDirection;

    // Coroutine of the measuring stick's current movement, including the bounce and the slide that follow it.
    Coroutine? movement;

    /// <summary>Height of the measuring stick, in local units of the height chart.</summary>
    public float Height
    {
        get => Pivot.LocalPosition.Y;
        private set => Pivot.LocalPosition = Pivot.LocalPosition with { Y = value };
    }

    Transform Pivot => controller.measuringStickPivot;

    bool CanBeMoved => Pivot.IsShown() && controller.option is { IsComplete: false, IsActive: true };

    /// <summary>Shows the stick at the top of the chart after a delay, and makes it slide down.</summary>
    public void Appear(float delay) => controller.Restart(ref movement, AppearAtTop(delay));

    /// <summary>Stops the stick at its current height.</summary>
    public void Stop() => movement?.Stop();

    /// <summary>
    /// Called when the player taps the height chart, or the stick in front of it: moves the stick to the height of the pointer.
    /// </summary>
    public void HandleTouchMeasuringChart(PointerEvent pointer)
    {
        if (GetHeightUnder(pointer) is { } height) MoveTo(height);
    }

    /// <summary>
    /// Moves the measuring stick to a height, in local units of the height chart. Has no effect while the player drags it.
    /// </summary>
    public void MoveTo(float requestedHeight)
    {
        if (!CanBeMoved || controller.measuringStick.IsDragging) return;
        Room.PlayResponse(AudioID.MeasuringStickAdjust);
        var bounceDirection = requestedHeight < Height ? Direction.Up : Direction.Down;
        float targetHeight = ClampHeight(requestedHeight);
        float distance = MathF.Abs(targetHeight - ClampHeight(Height));
        float duration = Utils.RemapValue(distance, minHeight, maxHeight, minDuration, maxDuration);
        controller.Restart(ref movement, SlideAndSettle(targetHeight, duration, bounceDirection));
    }

    /// <summary>Makes the stick follow the pointer during a drag, and bounce when released.</summary>
    public void HandleTouchMeasuringStick(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (!CanBeMoved) return;
        if (type == MobbiTouchInputType.DragBegin)
        {
            Room.CancelTimeout();
            Room.PlayAudio(AudioID.MeasuringStickAdjust);
            Pivot.SetScale(1);
            controller.Restart(ref movement, Follow(pointer!));
        }
        else if (type == MobbiTouchInputType.DragEnd)
        {
            Room.ResetTimeout();
            controller.Restart(ref movement, Settle(dragDirection));
        }
    }

    static float ClampHeight(float height) => Math.Clamp(height, minHeight, maxHeight);

    /// <summary>
    /// Returns the height on the chart at which the pointer points, in the chart's local units. Null if the pointer ray misses the plane of
    /// the chart.
    /// </summary>
    float? GetHeightUnder(PointerEvent pointer)
    {
        var plane = DragPlane.CreateThrough(Pivot.Position);
        if (plane.GetPointUnder(pointer, Camera.Main) is not { } point) return null;
        return ClampHeight(controller.measuringGroup.PointFromWorld(point).Y);
    }

    bool IsAtCorrectHeight()
    {
        float height = Pivot.Position.Y;
        return height > controller.correctHeightRange.X && height < controller.correctHeightRange.Y;
    }

    IEnumerator<Wait> Follow(PointerEvent pointer)
    {
        while (controller.measuringStick.IsDragging)
        {
            if (GetHeightUnder(pointer) is { } pointerHeight)
            {
                dragDirection = pointer.Delta.Y >= 0 ? Direction.Up : Direction.Down;
                Height = Blend.Lerp(Height, pointerHeight, FollowRate * Time.Delta);
            }
            yield return Wait.NextFrame;
        }
    }

    IEnumerator<Wait> AppearAtTop(float delay)
    {
        yield return Wait.Seconds(delay);
        Pivot.SetShown(true);
        Height = maxHeight;
        yield return Wait.For(Pivot.Grow(from: 0, to: 1, arc: .6f, seconds: .8f, ease: Easing.Back.Out));
        yield return Wait.For(SlideDown());
        yield return Wait.For(Settle(Direction.Up));
    }

    IEnumerator<Wait> SlideAndSettle(float targetHeight, float duration, Direction bounceDirection)
    {
        yield return Wait.For(SlideTo(targetHeight, duration));
        yield return Wait.For(Settle(bounceDirection));
    }

    /// <summary>
    /// Coroutine that completes the height check once the stick is at the patient's height. Until then, the stick bounces, and slides down
    /// after a delay.
    /// </summary>
    /// <param name="bounceDirection">Direction of the first bounce.</param>
    IEnumerator<Wait> Settle(Direction bounceDirection)
    {
        while (!IsAtCorrectHeight())
        {
            yield return Bounce(bounceDirection);
            yield return Wait.Seconds(timeoutDelay - BounceSeconds);
            yield return Wait.For(SlideDown());
            bounceDirection = Direction.Up;
        }
        yield return Wait.For(Complete(bounceDirection));
    }

    IEnumerator<Wait> SlideDown() => SlideTo(minHeight, duration: 2.8f);

    IEnumerator<Wait> SlideTo(float targetHeight, float duration)
    {
        float startHeight = ClampHeight(Height);
        Pivot.SetScale(1);
        yield return controller.Over(duration, t => Height = Blend.Lerp(startHeight, targetHeight, t));
        if (targetHeight.NearlyEquals(minHeight)) Room.PlayAudio(AudioID.MeasuringStickLand);
    }

    Coroutine Bounce(Direction direction)
    {
        float restHeight = Height;
        float extent = direction == Direction.Up ? .05f : -.05f;
        return controller.Over(BounceSeconds, t => Height = restHeight + controller.bounceCurve.Evaluate(t) * extent);
    }

    IEnumerator<Wait> Complete(Direction bounceDirection)
    {
        const float PopDelay = .65f;
        const float ClearDelay = 2;
        controller.option.Complete(PopDelay);
        yield return Bounce(bounceDirection);
        yield return Wait.Seconds(PopDelay - BounceSeconds);
        controller.RunCoroutine(Pivot.Grow(from: 1, to: 1, arc: .3f, seconds: .3f));
        yield return Wait.Seconds(ClearDelay);
        controller.ClearMeasuringGroup();
    }
}
