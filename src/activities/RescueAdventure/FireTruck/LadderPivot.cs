namespace Mobbi.RescueAdventure;

/// <summary>The ladder. A finger that goes up or back lifts it, and after a while it comes down by itself.</summary>
public sealed class LadderPivot : Component, IPointerDown, IPointerUp
{
    /// <summary>Degrees from the ground.⧉2</summary>
    const float MinAngle = 13.5f;
    const float MaxAngle = 76.7f;

    /// <summary>Degrees in a frame at most, and for each pixel and second.⧉2</summary>
    const float MaxStepPerFrame = 5;
    const float Sensitivity = 35;

    /// <summary>Seconds until it comes down, and that it takes for that.⧉2</summary>
    const float ResetDelay = 3;
    const float ResetTime = 1.5f;

    public CorvaneController corvane = null!;

    public SoundSource creak = null!;

    PointerEvent? touchEventData;
    Vector2 last;
    float angle = MinAngle;
    Coroutine? reset;

    public void OnPointerDown(PointerEvent pointer)
    {
        reset?.Stop();
        touchEventData = pointer;
        last = pointer.Position;
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        touchEventData = null;
        creak.Stop();
        if (pointer.IsDragging) corvane.LookAtViewer(1);
        Restart(ref reset, ComeDown());
    }

    protected override void OnStarted() => Turn(MinAngle);

    protected override void OnUpdate()
    {
        if (touchEventData is not { } pointer) return;
        var offset = pointer.Position - last;
        last = pointer.Position;
        float step = (MathF.Abs(offset.Y) > MathF.Abs(offset.X) ? offset.Y : -offset.X) * Sensitivity * Time.Delta;
        if (step != 0 && !creak.IsPlaying) creak.Play();
        Turn(Math.Clamp(angle + Math.Clamp(step, -MaxStepPerFrame, MaxStepPerFrame), MinAngle, MaxAngle));
    }

    void Turn(float to)
    {
        angle = to;
        Transform.LocalAngles = new(0, 0, to);
    }

    IEnumerator<Wait> ComeDown()
    {
        yield return Wait.Seconds(ResetDelay);
        float from = angle;
        yield return Over(ResetTime, progress => Turn(float.Lerp(from, MinAngle, progress)));
    }
}
