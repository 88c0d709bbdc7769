namespace Mobbi.UnderTheSea;

/// <summary>
/// Component for a brick with an eye. The eye looks around, follows the object that the player drags, blinks, and rolls after a shake.
/// </summary>
public sealed class UnderwaterBuildingBrickEye : UnderwaterBuildingBrick, IPointerClick
{
    const float blinkDuration = .18f;
    const float MaxTapSeconds = .25f;
    const float SweepDegreesPerFrame = 1.5f;
    const float ShakeSeconds = .65f;
    const float RollSeconds = 2.5f;
    const float RollDegreesPerFrame = 20;

    /// <summary>Minimum number of changes of direction that make a drag a shake.</summary>
    const int ShakeTurns = 4;

    /// <summary>Pivot in the centre of the eye, whose rotation moves the pupil. At an angle of 0, the pupil is at the top.</summary>
    public Transform brickEyeBallPivot = null!;

    public Texture eyeOpenSprite = null!;
    public Texture eyeClosedSprite = null!;
    public SpriteRenderer eyeSpriteRenderer = null!;
    public SpriteRenderer whitePartSpriteRenderer = null!;
    public SoundClip blinkClip = Sound.GetClip("squeak_small");

    Vector3 dragStart;
    float pupilAngle;
    float newDirectionTimer = 4;
    float newDirecctionTrigger = 3.6f;
    float lookDirection = 1;
    float sweepTimeLeft = 1;
    float timeToBlink = 6;
    bool isFollowingObject;
    bool isShaking;

    public bool IsRolling { get; private set; }

    Transform? LookTarget => Creature.ActiveObject is { } target && target != Transform ? target : null;

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        dragStart = Transform.Position;
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!IsAnchored || pointer.IsDragging || PressDuration > MaxTapSeconds) return;
        Creature.aSource.PlayOneShot(blinkClip);
        Blink();
    }

    protected override void OnUpdate()
    {
        timeToBlink -= Time.Delta;
        if (timeToBlink < 0) Blink();
        if (!IsRolling)
        {
            if (!isShaking && touchEventData is { } pointer && pointer.Delta != default) RunCoroutine(RollAfterShake(pointer));
            if (IsDragged && !IsClicked) LookInDirection(Transform.Position - dragStart, 10 * Time.Delta);
            LookAround();
        }
        brickEyeBallPivot.LocalEulerAngles = new(0, 0, pupilAngle);
    }

    void LookAround()
    {
        if (isFollowingObject)
        {
            LookAtDraggedObject();
            return;
        }
        if (sweepTimeLeft > 0)
        {
            pupilAngle += lookDirection * SweepDegreesPerFrame;
            sweepTimeLeft -= Time.Delta;
            return;
        }
        newDirectionTimer += Time.Delta;
        if (newDirectionTimer >= newDirecctionTrigger) ChooseNextLook();
    }

    void LookAtDraggedObject()
    {
        if (LookTarget is { } target) LookInDirection(target.Position - Transform.Position, Time.Delta);
        else isFollowingObject = Creature.ActiveObject is not null;
    }

    void ChooseNextLook()
    {
        isFollowingObject = LookTarget is not null && GameRandom.Happens(.7f);
        if (!isFollowingObject && GameRandom.Happens(.9f))
        {
            sweepTimeLeft = GameRandom.Range(.8f, 1.25f);
            lookDirection = -lookDirection;
        }
        newDirectionTimer = 0;
        newDirecctionTrigger = GameRandom.Range(1.5f, 4);
    }

    void LookInDirection(Vector3 direction, float progress)
    {
        var up = Blend.Lerp(Angle.Direction(pupilAngle + 90), direction.AsVector2(), progress);
        pupilAngle = float.RadiansToDegrees(MathF.Atan2(up.Y, up.X)) - 90;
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

    /// <summary>Rolls the eye if the player shakes the brick with a pointer.</summary>
    IEnumerator<Wait> RollAfterShake(PointerEvent pointer)
    {
        isShaking = true;
        float lastDelta = pointer.Delta.X;
        int turns = 0;
        bool isComplete = false;
        yield return Over(ShakeSeconds, _ =>
        {
            float delta = pointer.Delta.X;
            if (delta == 0 || MathF.Sign(delta) == MathF.Sign(lastDelta)) return;
            turns++;
            lastDelta = delta;
        }, onComplete: () => isComplete = true, asLongAs: () => touchEventData == pointer && pointer.Delta != default);
        isShaking = false;
        if (!isComplete || turns < ShakeTurns) yield break;

        IsRolling = true;
        yield return Over(RollSeconds, progress => pupilAngle -= RollDegreesPerFrame * (1 - progress));
        IsRolling = false;
    }
}
