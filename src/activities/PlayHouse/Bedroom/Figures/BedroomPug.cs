namespace Mobbi.PlayHouse;

/// <summary>
/// Pug that visits the bedroom by day. Runs out of the room and comes back, soon jumps off the stool, and gets scared on the bed.
/// </summary>
sealed class BedroomPug : BasePug
{
    public BedroomController room = null!;
    public SoundClip[] whimperClips = [];

    Coroutine? nextAction;

    /// <summary>Whether the pug has been on the stool for too long, and jumps off as soon as the player lets go.</summary>
    bool wantsToGetDown;

    /// <summary>Whether the pug is on any snap peg, such as the one on the stool.</summary>
    public bool IsOnStool => Seat is not null;

    public override Plane GetDraggingPlane() => DragPlane.CreateThrough(room.pugTargetPosition.Position);

    public void Signal()
    {
        if (!Object.IsActive) return;
        Bark();
        ShowImpatience(GameRandom.Range(1, 3));
    }

    /// <summary>Makes the pug restless. Called when it has been on the stool for a while.</summary>
    public void DogPlacedOnStool()
    {
        wantsToGetDown = true;
        GetDownUnlessTouched();
    }

    void GetDownUnlessTouched()
    {
        if (wantsToGetDown && touchEventData is null) Restart(ref nextAction, JumpFromStool());
    }

    IEnumerator<Wait> JumpFromStool()
    {
        const float JumpDelay = .5f;
        ShowImpatience(2);
        yield return Wait.Seconds(JumpDelay);
        wantsToGetDown = false;
        Motions.HopTo(room.pugTargetPosition, RunFromRoom, style: new(Duration: .35f, .5f / Transform.Scale.Y));
    }

    /// <summary>Makes the pug run off-screen, and come back after a few seconds.</summary>
    void RunFromRoom()
    {
        const float AwaySeconds = 5;
        var exit = room.GetOffscreenPosition(Transform.Position, sideOf: Transform);
        TurnTo(exit, () => WalkTo(exit, ReturnLater));

        void ReturnLater() => After(ref nextAction, AwaySeconds, room.IntroducePug);
    }

    public void DogPlacedOnBed()
    {
        animator.SetBool("Scared", true);
        PlayWhineAudio();
    }

    public void DogRemovedFromBed() => animator.SetBool("Scared", false);

    public void PlayWhineAudio() => room.PlayOneShot(GameRandom.Pick(whimperClips));

    public override void OnTap(PointerEvent eventData)
    {
        room.CancelTimeOut();
        if (IsOnStool || isInAir) return;
        if (GameRandom.Happens(.7f)) Signal();
        else RunFromRoom();
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        room.CancelTimeOut();
        // A jumping pug falls to the floor. Outside the view, the pug keeps running, because the player could not reach it there.
        if (!IsOnStool && !isDragged && Camera.GetCameraOf(this).IsInView(Transform.Position)) LetGo();
        base.OnPointerDown(eventData);
    }

    public override void OnPointerUp(PointerEvent eventData)
    {
        room.CancelTimeOut();
        base.OnPointerUp(eventData);
        wantsToGetDown &= Seat == room.stoolPeg;
        GetDownUnlessTouched();
    }

    protected override void HandleActionsCancelled()
    {
        base.HandleActionsCancelled();
        nextAction?.Stop();
    }

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData) =>
        Transform.SetPose(room.Dimensions.ClampPosition(position), rotation);
}
