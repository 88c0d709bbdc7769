namespace Mobbi.PlayHouse;

/// <summary>Teddy bear that growls when tapped, falls to the floor when released, and dances on the bed.</summary>
sealed class BedroomTeddy : Component, ISnappable, IRepositionable
{
    const float Gravity = 40;

    public BedroomController room = null!;
    public DraggableItem draggable = null!;
    public Animator bearAnimator = null!;
    public SoundClip? clickClip;
    public SoundClip? unclickClip;
    public SoundClip? bounceClip;
    public SoundClip[] dropClips = [];
    public SoundClip[] growlClips = [];

    /// <summary>
    /// Height of the dancing teddy bear, over normalised time (0 to 1). Every second key is a bounce off the bed, which plays a sound.
    /// </summary>
    public KeyframeCurve bounceCurve = HouseCurves.HopCurve((.28f, .5f), (.56f, .6f), (.8f, .4f), (1, .22f));

    Coroutine? motion;
    BaseSnapPeg? currentPeg;

    /// <summary>Snap peg from which the player has picked up the teddy bear, or null.</summary>
    BaseSnapPeg? dragStartPeg;

    public bool IsBouncing { get; private set; }

    public BaseSnapHole? SnapHole => draggable.snapHole;

    Transform ISnappable.transform => Transform;

    bool IRepositionable.CanStepAside => currentPeg is null && !draggable.IsDragging && Transform.Position.Y <= 0;

    protected override void OnCreated()
    {
        draggable.OnTap += HandleTap;
        draggable.OnDragBegin += HandleDragBegin;
        draggable.OnDragUpdate += (position, rotation, _) => HandleDragUpdate(position, rotation);
        draggable.OnDragEnd += HandleDragEnd;
        draggable.OnAttachedToPeg += HandleAttachedToPeg;
        draggable.OnRemovedFromPeg += HandleRemovedFromPeg;
    }

    void HandleTap(PointerEvent pointer)
    {
        if (IsBouncing) return;
        bearAnimator.SetTrigger(GameRandom.Happens(.5f) ? "EndCouch" : "AlternateCouch");
        room.PlayOneShot(GameRandom.Pick(growlClips));
    }

    void HandleDragBegin(PointerEvent pointer)
    {
        motion?.Stop();
        dragStartPeg = currentPeg;
        room.CancelTimeOut();
    }

    // Moves the dragged bear, unless the bed has taken it during this update of the drag.
    void HandleDragUpdate(Vector3 position, Quaternion rotation)
    {
        if (draggable.IsDragging) Transform.SetPose(room.Dimensions.ClampPosition(position), rotation);
    }

    void HandleDragEnd(PointerEvent pointer)
    {
        room.CancelTimeOut();
        if (draggable.snapHole!.AttachedPeg is { } peg) Transform.SetPose(peg.Transform.Position, peg.Transform.Rotation);
        else Restart(ref motion, DropRoutine());
    }

    IEnumerator<Wait> DropRoutine()
    {
        const float AudibleHeight = .25f;
        bool isAudible = Transform.Position.Y > AudibleHeight;
        float speed = 0;
        while (Transform.Position.Y > 0)
        {
            speed += Gravity * Time.Delta;
            Transform.Position = room.Dimensions.ClampPosition(Transform.Position.Add(y: -speed * Time.Delta));
            yield return Wait.NextFrame;
        }
        if (isAudible) room.PlayOneShot(GameRandom.Pick(dropClips));
        yield return Wait.For(FreeSpaceSearch.MoveToFreeSpace(this));
    }

    void HandleAttachedToPeg(BaseSnapPeg peg)
    {
        currentPeg = peg;
        bearAnimator.SetBool("isSitting", true);
        // The player may carry the bear past the bed from which they have just lifted it.
        bool isBeingTakenAway = draggable.IsDragging && peg == dragStartPeg;
        if (peg is not BedSnapPeg || isBeingTakenAway)
        {
            room.PlayOneShot(clickClip);
            return;
        }
        draggable.CancelDrag();
        Restart(ref motion, BounceRoutine());
    }

    IEnumerator<Wait> BounceRoutine()
    {
        const float StartDelay = .15f;
        const float DanceSeconds = 2;
        const float MaxHeight = 1.75f;
        draggable.CanDrag = false;
        try
        {
            yield return Wait.Seconds(StartDelay);
            var restPosition = Transform.Position;
            var hopTimes = GetHopTimes();
            int hopCount = 0;
            SetDancing(true);
            yield return Over(DanceSeconds, progress =>
            {
                if (hopCount < hopTimes.Length && progress >= hopTimes[hopCount])
                {
                    room.PlayOneShot(bounceClip);
                    hopCount++;
                }
                Transform.Position = restPosition.Add(y: MaxHeight * bounceCurve.Evaluate(progress));
            });
        }
        finally
        {
            SetDancing(false);
            draggable.CanDrag = true;
        }
    }

    // Every other key of the curve is on the bed, where the next hop begins.
    float[] GetHopTimes() => [.. bounceCurve.Keys.Where(static (_, i) => i % 2 == 0).Select(static key => key.Time)];

    void SetDancing(bool isDancing)
    {
        IsBouncing = isDancing;
        bearAnimator.SetBool("Dancing", isDancing);
        bearAnimator.SetBool("isSitting", !isDancing);
    }

    void HandleRemovedFromPeg(BaseSnapPeg peg)
    {
        currentPeg = null;
        bearAnimator.SetBool("isSitting", false);
        room.PlayOneShot(unclickClip);
    }
}
