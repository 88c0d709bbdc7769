namespace Mobbi.PlayHouse;

/// <summary>
/// Rocking horse that the player can tap or rock with a finger. After quick taps or wild rocking, the rider does a backflip off the horse.
/// </summary>
sealed class PlayroomRockingHorse : Component, IPointerClick, IDragBegin, IDrag
{
    /// <summary>Tilt of the rocking horse at rest, as a rotation about the x axis in degrees.</summary>
    public const float RestAngle = 355;

    /// <summary>Furthest backward tilt when dragged by the player, as a rotation about the x axis in degrees.</summary>
    public const float MaxBackAngle = 340;

    /// <summary>Furthest forward tilt when dragged by the player, as a rotation about the x axis in degrees.</summary>
    public const float MaxForwardAngle = 370;

    /// <summary>Amplitude of the swing after a tap, in degrees.</summary>
    const float SwingAngle = 18;

    /// <summary>Number of quick taps on the rocking horse that make the rider do a backflip.</summary>
    const int BackflipClickTrigger = 2;

    /// <summary>Maximum time between two quick taps on the rocking horse, in seconds.</summary>
    const float ClickResetTime = 1.7f;

    /// <summary>Duration of the swing after a tap, in seconds.</summary>
    const float SwingSeconds = 1.4f;

    public PlayroomController room = null!;
    public BaseSnapPeg saddle = null!;
    public SoundSource aSource = null!;
    public SoundClip? rockingLeftClip;
    public SoundClip? rockingRightClip;

    Coroutine? rocking;
    double lastClickTime;
    float heading;
    float tilt = RestAngle;

    /// <summary>Direction of the most recent swing after a tap: 1 for forward, -1 for back.</summary>
    int clickDirection = 1;

    /// <summary>Number of consecutive quick taps.</summary>
    int spamClick;

    /// <summary>Pointer that rocks the horse, or the last one that did. Null if there was none.</summary>
    PointerEvent? dragPointer;

    /// <summary>Whether a rider has already done a backflip since a kid last got on the horse.</summary>
    public bool BackFlipped { get; set; }

    public bool IsRocking => rocking is { IsRunning: true };

    PlayroomKid? Rider => saddle.AttachedItem is PlayroomKid { IsDragged: false } kid ? kid : null;

    protected override void OnCreated() => heading = Transform.LocalEulerAngles.Y;

    public void OnPointerClick(PointerEvent pointer) => ClickHorse();

    public void ClickHorse()
    {
        if (!IsRocking) rocking = RunCoroutine(SwingAfterTap());
    }

    IEnumerator<Wait> SwingAfterTap()
    {
        CountTap();
        clickDirection = -clickDirection;
        PlayCreak(clickDirection);
        if (spamClick >= BackflipClickTrigger)
        {
            AttachedKidBackflip();
            spamClick = 0;
        }
        else AttachedKidClickRocking();
        return Swing(SwingSeconds, clickDirection);
    }

    /// <summary>Counts consecutive quick taps on the horse. Restarts the count after a longer pause.</summary>
    void CountTap()
    {
        bool isQuick = Time.Now - lastClickTime < ClickResetTime;
        spamClick = isQuick ? spamClick + 1 : 1;
        lastClickTime = Time.Now;
    }

    /// <summary>Makes the rider do a backflip off the rocking horse. Kids standing at the landing point run away.</summary>
    void AttachedKidBackflip()
    {
        if (BackFlipped || Rider is not { } rider) return;
        BackFlipped = true;
        foreach (var kid in room.KidsInScene)
            if (kid != rider && kid.CanWalk() && IsAtLandingPoint(kid)) kid.RunAway();
        rider.BackflipOffHorse();
    }

    bool IsAtLandingPoint(PlayroomKid kid)
    {
        const float LandingRadius = 1;
        return Vector3.Distance(kid.Transform.Position, room.rockingHorseBackflipPoint.Position) < LandingRadius;
    }

    void AttachedKidClickRocking()
    {
        if (Rider is not { } rider) return;
        rider.ResetNeckRotations();
        rider.StartNow("ClickRocking");
        rider.PlayHappyAudio();
    }

    void PlayCreak(int direction) => aSource.PlayOneShot(direction > 0 ? rockingRightClip : rockingLeftClip);

    /// <summary>Coroutine in which the rocking horse swings back and forth from its current tilt and comes to rest.</summary>
    IEnumerator<Wait> Swing(float seconds, int direction)
    {
        float startAngle = tilt;
        yield return Over(seconds, progress =>
        {
            float swing = direction * SwingAngle * room.rockingHorseReturn.Evaluate(progress);
            SetTilt(float.Lerp(startAngle, RestAngle, progress) + swing);
        });
    }

    void SetTilt(float degrees)
    {
        tilt = degrees;
        Transform.LocalEulerAngles = new(degrees, heading, 0);
    }

    public void OnDrag(PointerEvent pointer) { }

    public void OnDragBegin(PointerEvent pointer)
    {
        if (dragPointer is { IsDown: true }) return;
        dragPointer = pointer;
        Restart(ref rocking, DragRocking(pointer));
    }

    IEnumerator<Wait> DragRocking(PointerEvent pointer)
    {
        var drag = new RockingDrag(tilt);
        PlayroomKid? rider = null;
        float lastX = pointer.Position.X;
        while (pointer.IsDown)
        {
            float movement = pointer.Position.X - lastX;
            lastX = pointer.Position.X;
            rider = Rider ?? rider;
            if (drag.IsWild) AttachedKidBackflip();
            else SetRiderLean(rider, movement);
            drag.Move(movement);
            if (drag.HasReversed) PlayCreak(drag.Direction);
            SetTilt(drag.Tilt);
            yield return Wait.NextFrame;
        }
        SetRiderLean(rider, movement: 0);
        yield return Wait.For(pointer.MayBeTap ? SwingAfterTap() : ReCenterHorse());
    }

    static void SetRiderLean(PlayroomKid? rider, float movement)
    {
        if (movement != 0) rider?.ResetNeckRotations();
        rider?.animator.SetBool("RockingForward", movement > 0);
        rider?.animator.SetBool("RockingBack", movement < 0);
    }

    IEnumerator<Wait> ReCenterHorse()
    {
        const float SettleSeconds = 1.35f;
        AttachedKidClickRocking();
        PlayCreak(GameRandom.Happens(.5f) ? 1 : -1);
        int towardsRest = tilt > RestAngle ? -1 : 1;
        return Swing(SettleSeconds, towardsRest);
    }
}
