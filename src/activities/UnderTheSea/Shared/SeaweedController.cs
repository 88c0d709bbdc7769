namespace Mobbi.UnderTheSea;

/// <summary>
/// Seaweed that sways and can be bent. When released, it springs back and plays a note. The further it was bent, the higher the note.
/// </summary>
public sealed class SeaweedController : Component, IPointerDown, IPointerUp, IDragBegin, IPointerClick
{
    const float clickBendAmount = 3.2f;
    const float maxDragDistance = 8.5f;

    const float IdleSwaySpeed = 1;
    const float MinReturnSeconds = .49f;

    public SoundSource aSourceOneShot = null!;
    public SoundSource dragAudioSource = null!;
    public SoundClip[] aClipClick = [Sound.GetClip("leaves_rustle"), SeaSounds.GetBubbleSound(), Sound.GetClip("sfx_boing_small")];
    public SoundClip aClipDrag = SeaSounds.Book.GetClip("string");
    public Transform rootPoint = null!;
    public Transform endPoint = null!;

    /// <summary>Joints of the plant, from root to tip.</summary>
    public Transform[] seaweedJoints = [];

    readonly SeaweedNote note = new();
    SeaweedBend bending = null!;
    Coroutine? movement;
    PointerEvent? touchEventData;
    bool centeredAgain = true;

    /// <summary>Whether a pointer is pressed on the seaweed. Other pointers are ignored meanwhile.</summary>
    bool IsHeld => touchEventData is { IsDown: true };

    /// <summary>Side that the seaweed leans to: 1 for right, -1 for left.</summary>
    float TipSide => seaweedJoints[0].Position.X < seaweedJoints[^1].Position.X ? 1 : -1;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (IsHeld) return;
        touchEventData = pointer;
        movement?.Stop();
    }

    public void OnPointerUp(PointerEvent pointer)
    {
        if (pointer != touchEventData) return;
        touchEventData = null;
        if (pointer.IsDragging) return;
        // Resumes the seaweed's movement, which stopped when the player pressed the seaweed.
        Restart(ref movement, centeredAgain ? IdleSway(IdleSwaySpeed) : DragEndCoroutine(MinReturnSeconds));
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (IsHeld || !centeredAgain || pointer.IsDragging) return;
        aSourceOneShot.PlayOneShot(GameRandom.Pick(aClipClick));
        Restart(ref movement, ClickSway(swaySpeed: 4));
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (pointer == touchEventData) Restart(ref movement, DragCoroutine(pointer));
    }

    protected override void OnStarted()
    {
        bending = new(seaweedJoints);
        Restart(ref movement, IdleSway(IdleSwaySpeed));
    }

    // Coroutine in which the seaweed sways from one random bend to the next. Each movement speeds up in its first quarter and slows down in
    // its last quarter.
    IEnumerator<Wait> IdleSway(float swaySpeed)
    {
        const float SlowSpeed = .25f;
        const float Acceleration = .25f;
        while (true)
        {
            float duration = GameRandom.Range(0, 2f) * swaySpeed + 4;
            float outerSpeed = SlowSpeed;
            var bend = Angle.Euler(GameRandom.Range(2.2f, 4.2f) * TipSide, 0, 0);
            bending.Store();
            float time = 0;
            while (time < duration)
            {
                float progress = time / duration;
                bending.MoveTo(bend, progress);
                bool isInMiddle = progress is > .25f and < .75f;
                float targetSpeed = progress <= .25f ? 1 : SlowSpeed;
                if (!isInMiddle) outerSpeed = outerSpeed.MoveToward(targetSpeed, Acceleration * Time.Delta);
                time += Time.Delta * (isInMiddle ? swaySpeed : outerSpeed);
                yield return Wait.NextFrame;
            }
        }
    }

    IEnumerator<Wait> ClickSway(float swaySpeed)
    {
        var bend = Angle.Euler(clickBendAmount * TipSide, 0, 0);
        bending.Store();
        float progress = 0;
        while (progress < 1)
        {
            bending.MoveTo(bend, progress);
            yield return Wait.NextFrame;
            float speed = progress < .85f ? swaySpeed : 1;
            progress += Time.Delta * speed;
        }
        Restart(ref movement, IdleSway(IdleSwaySpeed));
    }

    IEnumerator<Wait> DragCoroutine(PointerEvent pointer)
    {
        var plane = DragPlane.CreateThrough(Transform.Position);
        var previousPoint = pointer.GetPointOnPlane(plane);
        centeredAgain = false;
        while (pointer == touchEventData)
        {
            var point = pointer.GetPointOnPlane(plane);
            if (Vector3.Distance(point, rootPoint.Position) >= maxDragDistance) break;
            if (!point.NearlyEquals(previousPoint)) BendToward(point);
            previousPoint = point;
            yield return Wait.NextFrame;
        }
        PlayPitchedTone();
        Restart(ref movement, DragEndCoroutine(MinReturnSeconds));
    }

    void BendToward(Vector3 point)
    {
        bending.PullTip(endPoint, point.X);
        PlayChangePitchedTone(seaweedJoints[^1].LocalEulerAngles.X.Wrapped(360));
    }

    void PlayPitchedTone() => note.Play(dragAudioSource, aClipDrag);

    /// <summary>Updates the pitch of the note that plays when the player releases the seaweed.</summary>
    /// <param name="seaweedAngle">Angle of the seaweed's tip, in degrees.</param>
    void PlayChangePitchedTone(float seaweedAngle) => note.FollowBend(seaweedAngle);

    /// <summary>Makes the seaweed spring back upright. Called when the player releases it.</summary>
    /// <param name="minSeconds">Minimum duration of the first quarter of the movement, in seconds.</param>
    IEnumerator<Wait> DragEndCoroutine(float minSeconds)
    {
        bending.Store();
        float duration = Math.Clamp(Angle.Between(seaweedJoints[1].LocalRotation, Quaternion.Identity) * .01f, minSeconds, 3.5f);
        yield return Over(4 * duration, progress => bending.MoveTo(Quaternion.Identity, Easing.Back.Out(progress)));
        centeredAgain = true;
        ResetRotation();
    }

    void ResetRotation()
    {
        bending.MoveTo(Quaternion.Identity, 1);
        Restart(ref movement, IdleSway(IdleSwaySpeed));
    }
}
