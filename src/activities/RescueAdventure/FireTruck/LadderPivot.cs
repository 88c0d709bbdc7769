namespace Mobbi.RescueAdventure;

/// <summary>
/// Ladder of the fire engine. The player raises it by dragging up or to the left. It lowers on its own after the release.
/// </summary>
public sealed class LadderPivot : Component, IPointerDown, IPointerUp
{
    /// <summary>Angle of the lowered ladder, in degrees.</summary>
    const float MinAngle = 13.5f;

    /// <summary>Angle of the fully raised ladder, in degrees.</summary>
    const float MaxAngle = 76.7f;

    /// <summary>Maximum rotation of the ladder per frame, in degrees.</summary>
    const float MaxStepPerFrame = 5;

    /// <summary>Rotation speed of the ladder per pixel of pointer movement in a frame, in degrees per second.</summary>
    const float DegreesPerSecondPerPixel = 35;

    /// <summary>Delay before the released ladder lowers, in seconds.</summary>
    const float ResetDelay = 3;

    /// <summary>Time that the released ladder takes to lower, in seconds.</summary>
    const float ResetTime = 1.5f;

    public CorvaneController firemanCorvane = null!;

    public SoundSource creak = null!;

    PointerEvent? touchEventData;
    Vector2 lastPointerPosition;
    float angle = MinAngle;
    Coroutine? reset;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (touchEventData is { IsDown: true }) return;
        reset?.Stop();
        touchEventData = pointer;
        lastPointerPosition = pointer.Position;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        touchEventData = null;
        creak.Stop();
        if (pointer.IsDragging) firemanCorvane.LookAtViewer(1);
        Restart(ref reset, ComeDown());
    }

    protected override void OnStarted() => SetAngle(MinAngle);

    protected override void OnUpdate()
    {
        if (touchEventData is not { } pointer) return;
        float step = GetAngleStep(pointer.Position - lastPointerPosition);
        lastPointerPosition = pointer.Position;
        if (step != 0 && !creak.IsPlaying) creak.Play();
        SetAngle(Math.Clamp(angle + step, MinAngle, MaxAngle));
    }

    /// <summary>Converts pointer movement to a rotation of the ladder in degrees. Dragging up or to the left raises it.</summary>
    /// <param name="movement">Pointer movement since the last frame, in pixels.</param>
    static float GetAngleStep(Vector2 movement)
    {
        bool isVertical = MathF.Abs(movement.Y) > MathF.Abs(movement.X);
        float pixels = isVertical ? movement.Y : -movement.X;
        return Math.Clamp(pixels * DegreesPerSecondPerPixel * Time.Delta, -MaxStepPerFrame, MaxStepPerFrame);
    }

    void SetAngle(float value)
    {
        angle = value;
        Transform.LocalEulerAngles = new(0, 0, value);
    }

    IEnumerator<Wait> ComeDown()
    {
        yield return Wait.Seconds(ResetDelay);
        float startAngle = angle;
        yield return Over(ResetTime, progress => SetAngle(float.Lerp(startAngle, MinAngle, progress)));
    }
}
