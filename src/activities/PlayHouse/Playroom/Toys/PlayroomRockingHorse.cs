namespace Mobbi.PlayHouse;

/// <summary>The rocking horse, which swings at a tap and follows a finger. Rocked wildly, it throws its rider off in a backflip.</summary>
sealed class PlayroomRockingHorse : Component, IPointerUp, IPointerClick, IDragBegin, IDrag
{
    /// <summary>Degrees about its x axis: at rest, as far back and forward as a finger tilts it, and of a swing.⧉4</summary>
    public const float RestAngle = 355;
    public const float MaxBackAngle = 340;
    public const float MaxForwardAngle = 370;
    public const float SwingAngle = 18;

    /// <summary>Taps in a row, and changes of direction in one drag, that throw the rider off.⧉2</summary>
    const int BackflipClickTrigger = 2;
    const int BackflipDragTrigger = 5;

    /// <summary>Seconds within which the next tap counts as in a row, and for which a finger may rest in a wild drag.⧉2</summary>
    const float ClickResetTime = 1.7f;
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

    /// <summary>It has thrown a rider off since the last one was put on.</summary>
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
        if (spamClick < BackflipClickTrigger) AttachedKidClickRocking();
        else
        {
            AttachedKidBackflip();
            spamClick = 0;
        }
        rocking = Run(Swing(1.4f, clickDirection));
    }

    protected override void OnCreated() => heading = Transform.LocalAngles.Y;

    void Tilt(float degrees) => Transform.LocalAngles = new(tilt = degrees, heading, 0);

    void Creak(int direction) => aSource.PlayOneShot(direction > 0 ? rockingRightClip : rockingLeftClip);

    /// <summary>To and fro, and from wherever it is to rest.</summary>
    IEnumerator<Wait> Swing(float seconds, int direction)
    {
        float start = tilt;
        yield return Over(seconds,
            progress => Tilt(float.Lerp(start, RestAngle, progress) + direction * SwingAngle * room.rockingHorseReturn.Evaluate(progress)));
    }

    IEnumerator<Wait> DragRocking(PointerEvent pointer)
    {
        var rocker = new FingerRocking(tilt, MaxBackAngle, MaxForwardAngle);
        PlayroomKid? rider = null;
        float lastX = pointer.Position.X;
        float stillTime = 0;
        int changes = 0;
        for (isDragging = true; isDragging;)
        {
            float moved = pointer.Position.X - lastX;
            lastX = pointer.Position.X;
            rider = Rider ?? rider;
            if (changes >= BackflipDragTrigger) AttachedKidBackflip();
            else Lean(rider, moved);
            if (rocker.Follow(moved))
            {
                stillTime = 0;
                changes++;
                Creak(rocker.Direction);
            }
            else if (moved == 0 && (stillTime += Time.Delta) > MaxRestSeconds)
            {
                rocker.Direction = 0;
                changes = 0;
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

    static void Lean(PlayroomKid? rider, float way)
    {
        if (way != 0) rider?.ResetNeckRotations();
        rider?.animator.SetBool("RockingForward", way > 0);
        rider?.animator.SetBool("RockingBack", way < 0);
    }

    void AttachedKidClickRocking()
    {
        if (Rider is not { } rider) return;
        rider.ResetNeckRotations();
        rider.StartNow("ClickRocking");
        rider.PlayHappyAudio();
    }

    void AttachedKidBackflip()
    {
        if (BackFlipped || Rider is not { } rider) return;
        BackFlipped = true;
        foreach (var kid in room.KidsInScene)
            if (kid != rider && kid.CanWalk() && Vector3.Distance(kid.Transform.Position, room.rockingHorseBackflipPoint.Position) < 1)
                kid.RunAway();
        rider.BackflipOffHorse();
    }
}
