namespace Mobbi.UnderTheSea;

/// <summary>A brick with an eye, which looks about, follows what the child drags, blinks, and rolls when it has been shaken.</summary>
public sealed class UnderwaterBuildingBrickEye : UnderwaterBuildingBrick, IPointerClick
{
    const float blinkDuration = .18f;
    const float ShakeSeconds = .65f;
    const float RollSeconds = 2.5f;
    const int ShakeTurns = 4;

    /// <summary>The pupil lies in its up direction.</summary>
    public Transform brickEyeBallPivot = null!;

    public Texture eyeOpenSprite = null!;
    public Texture eyeClosedSprite = null!;
    public SpriteRenderer eyeSpriteRenderer = null!;
    public SpriteRenderer whitePartSpriteRenderer = null!;
    public SoundClip blinkClip = Sound.Clip("squeak_small");

    Vector3 dragStart;
    float pupilAngle;
    float newDirectionTimer = 4;
    float newDirecctionTrigger = 3.6f;
    float lookDirection = 1;
    float sweepTimeLeft = 1;
    float timeToBlink = 6;
    bool objectLook;
    bool shaking;

    public bool EyesRolling { get; private set; }

    Transform? LookTarget => Creature.ActiveObject is { } target && target != Transform ? target : null;

    public override void OnPointerDown(PointerEvent eventData)
    {
        base.OnPointerDown(eventData);
        dragStart = Transform.Position;
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (!IsAnchored || pointer.IsDragging || PressDuration > .25f) return;
        Creature.aSource.PlayOneShot(blinkClip);
        Blink();
    }

    protected override void OnUpdate()
    {
        if ((timeToBlink -= Time.Delta) < 0) Blink();
        if (!EyesRolling)
        {
            if (!shaking && touchEventData is { } pointer && pointer.Delta != default) Run(MeasureShake(pointer));
            if (IsDragged && !IsClicked) LookInDirection(Transform.Position - dragStart, 10 * Time.Delta);
            LookAround();
        }
        brickEyeBallPivot.LocalAngles = new(0, 0, pupilAngle);
    }

    void LookAround()
    {
        if (objectLook)
        {
            if (LookTarget is { } target) LookInDirection(target.Position - Transform.Position, Time.Delta);
            else objectLook = Creature.ActiveObject is not null;
            return;
        }
        if (sweepTimeLeft > 0)
        {
            pupilAngle += lookDirection * 1.5f;
            sweepTimeLeft -= Time.Delta;
            return;
        }
        if ((newDirectionTimer += Time.Delta) < newDirecctionTrigger) return;
        objectLook = LookTarget is not null && Chance.Happens(.7f);
        if (!objectLook && Chance.Happens(.9f))
        {
            sweepTimeLeft = Chance.Range(.8f, 1.25f);
            lookDirection = -lookDirection;
        }
        newDirectionTimer = 0;
        newDirecctionTrigger = Chance.Range(1.5f, 4);
    }

    void LookInDirection(Vector3 direction, float progress)
    {
        var up = Blend.Lerp(Angle.Direction(pupilAngle + 90), direction.AsVector2(), progress);
        pupilAngle = float.RadiansToDegrees(MathF.Atan2(up.Y, up.X)) - 90;
    }

    void Blink()
    {
        timeToBlink = Chance.Range(5.8f, 12);
        Open(false);
        CallAfter(blinkDuration, () => Open(true));
    }

    void Open(bool isOpen)
    {
        whitePartSpriteRenderer.Object.IsActive = isOpen;
        eyeSpriteRenderer.Texture = isOpen ? eyeOpenSprite : eyeClosedSprite;
    }

    IEnumerator<Wait> MeasureShake(PointerEvent pointer)
    {
        shaking = true;
        float side = pointer.Delta.X;
        int turns = 0;
        bool isDone = false;
        yield return Over(ShakeSeconds, _ =>
        {
            if (pointer.Delta.X == 0 || MathF.Sign(pointer.Delta.X) == MathF.Sign(side)) return;
            turns++;
            side = pointer.Delta.X;
        }, onComplete: () => isDone = true, asLongAs: () => touchEventData == pointer && pointer.Delta != default);
        shaking = false;
        if (!isDone || turns < ShakeTurns) yield break;
        EyesRolling = true;
        yield return Over(RollSeconds, progress => pupilAngle -= 20 * (1 - progress));
        EyesRolling = false;
    }
}
