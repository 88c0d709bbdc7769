namespace Mobbi.UnderTheSea;

/// <summary>
/// Brick with an eye that looks around, blinks, follows the object that the player is dragging, and rolls after the brick has been shaken.
/// </summary>
public sealed class UnderwaterBuildingBrickEye : UnderwaterBuildingBrick, IPointerClick
{
    const float blinkDuration = .18f;
    const float MaxTapSeconds = .25f;
    const float ShakeSeconds = .65f;
    const float RollSeconds = 2.5f;
    const float RollDegreesPerFrame = 20;

    /// <summary>Minimum number of changes of direction for a drag to count as shaking.</summary>
    const int MinDirectionChanges = 4;

    /// <summary>Pivot at the centre of the eye. Rotating it moves the pupil, which is at the top at an angle of 0.</summary>
    public Transform brickEyeBallPivot = null!;

    public Texture eyeOpenSprite = null!;
    public Texture eyeClosedSprite = null!;
    public SpriteRenderer eyeSpriteRenderer = null!;
    public SpriteRenderer whitePartSpriteRenderer = null!;
    public SoundClip blinkClip = Sound.GetClip("squeak_small");

    Vector3 dragStart;
    float timeToBlink = 6;
    Coroutine? shaking;

    public bool IsRolling { get; private set; }

    EyeGaze Gaze => field ??= new(Transform);

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        dragStart = Transform.Position;
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!IsAnchored || PressDuration > MaxTapSeconds) return;
        Game.aSource.PlayOneShot(blinkClip);
        Blink();
    }

    protected override void OnUpdate()
    {
        timeToBlink -= Time.Delta;
        if (timeToBlink < 0) Blink();
        if (!IsRolling)
        {
            if (touchEventData is { } pointer && pointer.Delta != default) WatchForShake(pointer);
            if (IsDragged && !IsClicked) Gaze.TurnTowards(Transform.Position - dragStart, 10 * Time.Delta);
            Gaze.LookAround();
        }
        brickEyeBallPivot.LocalEulerAngles = new(0, 0, Gaze.PupilAngle);
    }

    void Blink()
    {
        timeToBlink = GameRandom.Range(5.8f, 12);
        SetOpen(false);
        CallAfter(blinkDuration, () => SetOpen(true));
    }

    void SetOpen(bool isOpen)
    {
        whitePartSpriteRenderer.Object.IsActive = isOpen;
        eyeSpriteRenderer.Texture = isOpen ? eyeOpenSprite : eyeClosedSprite;
    }

    void WatchForShake(PointerEvent pointer)
    {
        if (shaking is not { IsRunning: true }) shaking = RunCoroutine(RollAfterShake(pointer));
    }

    /// <summary>Rolls the eye if the player has shaken the brick.</summary>
    /// <param name="pointer">Pointer that drags the brick.</param>
    IEnumerator<Wait> RollAfterShake(PointerEvent pointer)
    {
        float lastDelta = pointer.Delta.X;
        int directionChanges = 0;
        bool hasShakeTimePassed = false;
        yield return Over(ShakeSeconds, _ =>
        {
            float delta = pointer.Delta.X;
            if (delta == 0 || MathF.Sign(delta) == MathF.Sign(lastDelta)) return;
            directionChanges++;
            lastDelta = delta;
        }, onComplete: () => hasShakeTimePassed = true, asLongAs: () => touchEventData == pointer && pointer.Delta != default);
        if (!hasShakeTimePassed || directionChanges < MinDirectionChanges) yield break;

        IsRolling = true;
        yield return Over(RollSeconds, progress => Gaze.Rotate(-RollDegreesPerFrame * (1 - progress)));
        IsRolling = false;
    }
}
