namespace Mobbi.RescueAdventure;

/// <summary>
/// Component for the ladder of the fire engine, which the player raises by dragging it up or to the left. After a while, it comes down on
/// its own.
/// </summary>
public sealed class LadderPivot : Component, IPointerDown, IPointerUp
{
    /// <summary>Angle of the fire engine's ladder when it is lowered, in degrees.</summary>
    const float MinAngle = 13.5f;

    /// <summary>Angle of the fire engine's ladder when it is fully raised, in degrees.</summary>
    const float MaxAngle = 76.7f;

    /// <summary>Maximum change of the ladder's angle per frame, in degrees.</summary>
    const float MaxStepPerFrame = 5;

    /// <summary>Rotation speed of the ladder for each pixel that the pointer moves in a frame, in degrees per second.</summary>
    const float DegreesPerSecondPerPixel = 35;

    /// <summary>Delay before the ladder comes down after the player has released it, in seconds.</summary>
    const float ResetDelay = 3;

    /// <summary>Time that the ladder takes to come down after it has been released, in seconds.</summary>
    const float ResetTime = 1.5f;

    public CorvaneController firemanCorvane = null!;

    public SoundSource creak = null!;

    PointerEvent? touchEventData;
    Vector2 lastPointerPosition;
    float angle = MinAngle;
    Coroutine? reset;

    public void OnPointerDown(PointerEvent pointer)
    {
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

    /// <summary>Returns the rotation of the ladder in this frame, in degrees. Movements up and to the left raise it.</summary>
    /// <param name="movement">Movement of the pointer since the last frame, in pixels.</param>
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
