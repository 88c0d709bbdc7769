namespace Mobbi.PlayHouse;

/// <summary>
/// The rocking horse. It swings when it is tapped, and can be rocked with a finger. Wild rocking makes the rider do a backflip off the
/// horse.
/// </summary>
sealed class PlayroomRockingHorse : Component, IPointerUp, IPointerClick, IDragBegin, IDrag
{
    /// <summary>Angle about the x axis at rest, in degrees.</summary>
    public const float RestAngle = 355;

    /// <summary>Angle up to which a drag tilts the horse back, in degrees.</summary>
    public const float MaxBackAngle = 340;

    /// <summary>Angle up to which a drag tilts the horse forward, in degrees.</summary>
    public const float MaxForwardAngle = 370;

    /// <summary>Amplitude of a swing, in degrees.</summary>
    public const float SwingAngle = 18;

    /// <summary>Number of taps in a row that cause a backflip.</summary>
    const int BackflipClickTrigger = 2;

    /// <summary>Number of direction changes in one drag that cause a backflip.</summary>
    const int BackflipDragTrigger = 5;

    /// <summary>Seconds within which two taps count as taps in a row.</summary>
    const float ClickResetTime = 1.7f;

    /// <summary>Seconds without movement after which the direction changes of a drag are counted anew.</summary>
    const float MaxRestSeconds = .3f;

    public PlayroomController room = null!;
    public BaseSnapPeg saddle = null!;
    public SoundSource aSource = null!;
    public SoundClip? rockingLeftClip;
    public SoundClip? rockingRightClip;

    Coroutine? rocking;
    double lastClickTime;
    float heading;
    float tilt = RestAngle;
    int clickDirection = 1;
    int spamClick;
    bool isDragging;

    /// <summary>Whether a rider has done a backflip since the last one got on the horse.</summary>
    public bool BackFlipped { get; set; }

    public bool IsRocking => rocking is { IsRunning: true };

    PlayroomKid? Rider => saddle.AttachedItem is PlayroomKid { IsDragged: false } kid ? kid : null;

    public void OnPointerUp(PointerEvent pointer) => isDragging = false;

    public void OnPointerClick(PointerEvent pointer) => ClickHorse();

    public void OnDragBegin(PointerEvent pointer) => Restart(ref rocking, DragRocking(pointer));

    public void OnDrag(PointerEvent pointer) { }

    public void ClickHorse()
    {
        if (IsRocking) return;
        clickDirection = -clickDirection;
        spamClick = Time.Now - lastClickTime < ClickResetTime ? spamClick + 1 : 1;
        lastClickTime = Time.Now;
        Creak(clickDirection);
        if (spamClick >= BackflipClickTrigger)
        {
            AttachedKidBackflip();
            spamClick = 0;
        }
        else AttachedKidClickRocking();
        rocking = Run(Swing(1.4f, clickDirection));
    }

    protected override void OnCreated() => heading = Transform.LocalAngles.Y;

    void Tilt(float degrees)
    {
        tilt = degrees;
        Transform.LocalAngles = new(degrees, heading, 0);
    }

    void Creak(int direction) => aSource.PlayOneShot(direction > 0 ? rockingRightClip : rockingLeftClip);

    /// <summary>Swings to and fro from the current angle, and comes to rest.</summary>
    IEnumerator<Wait> Swing(float seconds, int direction)
    {
        float startAngle = tilt;
        yield return Over(seconds, progress =>
        {
            float swing = direction * SwingAngle * room.rockingHorseReturn.Evaluate(progress);
            Tilt(float.Lerp(startAngle, RestAngle, progress) + swing);
        });
    }

    IEnumerator<Wait> DragRocking(PointerEvent pointer)
    {
        var rocker = new FingerRocking(tilt, MaxBackAngle, MaxForwardAngle);
        PlayroomKid? rider = null;
        float lastX = pointer.Position.X;
        float stillTime = 0;
        int directionChanges = 0;
        isDragging = true;
        while (isDragging)
        {
            float movement = pointer.Position.X - lastX;
            lastX = pointer.Position.X;
            rider = Rider ?? rider;
            if (directionChanges >= BackflipDragTrigger) AttachedKidBackflip();
            else Lean(rider, movement);
            if (rocker.Follow(movement))
            {
                stillTime = 0;
                directionChanges++;
                Creak(rocker.Direction);
            }
            else if (movement == 0)
            {
                stillTime += Time.Delta;
                if (stillTime > MaxRestSeconds)
                {
                    rocker.Direction = 0;
                    directionChanges = 0;
                }
            }
            Tilt(rocker.Angle);
            yield return Wait.Frame;
        }
        Lean(rider, 0);
        yield return Wait.For(ReCenterHorse());
    }

    IEnumerator<Wait> ReCenterHorse()
    {
        AttachedKidClickRocking();
        Creak(Chance.Happens(.5f) ? 1 : -1);
        return Swing(1.35f, tilt > RestAngle ? -1 : 1);
    }

    static void Lean(PlayroomKid? rider, float movement)
    {
        if (movement != 0) rider?.ResetNeckRotations();
        rider?.animator.SetBool("RockingForward", movement > 0);
        rider?.animator.SetBool("RockingBack", movement < 0);
    }

    void AttachedKidClickRocking()
    {
        if (Rider is not { } rider) return;
        rider.ResetNeckRotations();
        rider.StartNow("ClickRocking");
        rider.PlayHappyAudio();
    }

    /// <summary>Makes the rider do a backflip. The other kids run away from the landing point.</summary>
    void AttachedKidBackflip()
    {
        if (BackFlipped || Rider is not { } rider) return;
        BackFlipped = true;
        foreach (var kid in room.KidsInScene)
            if (kid != rider && kid.CanWalk() && IsAtLandingPoint(kid)) kid.RunAway();
        rider.BackflipOffHorse();
    }

    bool IsAtLandingPoint(PlayroomKid kid) =>
        Vector3.Distance(kid.Transform.Position, room.rockingHorseBackflipPoint.Position) < 1;
}
