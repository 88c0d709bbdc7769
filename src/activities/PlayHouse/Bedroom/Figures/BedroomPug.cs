namespace Mobbi.PlayHouse;

/// <summary>
/// The pug that visits the bedroom by day. It runs out and comes back, will not stay on the stool, and is scared on the bed.
/// </summary>
sealed class BedroomPug : BasePug
{
    public BedroomController room = null!;
    public SoundClip[] whimperClips = [];

    Coroutine? plan;

    /// <summary>It has been on the stool for long enough to jump off as soon as it is let go.</summary>
    bool wantsDown;

    /// <summary>It sits on the stool, or on any other peg.</summary>
    public bool IsOnStool => Seat is not null;

    public override Plane GetDraggingPlane() => DragPlane.Through(room.pugTargetPosition.Position);

    public void Signal()
    {
        if (!Object.IsActive) return;
        Bark();
        ShowImpatience(Chance.Range(1, 3));
    }

    public void DogPlacedOnStool()
    {
        wantsDown = true;
        if (touchEventData is null) Restart(ref plan, JumpFromStool());
    }

    public void DogPlacedOnBed()
    {
        animator.SetBool("Scared", true);
        PlayWhineAudio();
    }

    public void DogRemovedFromBed() => animator.SetBool("Scared", false);

    public void PlayWhineAudio() => room.PlayOneShot(Chance.Pick(whimperClips));

    public override void OnTap(PointerEvent eventData)
    {
        room.CancelTimeOut();
        if (IsOnStool || isInAir) return;
        if (Chance.Happens(.7f)) Signal();
        else RunFromRoom();
    }

    public override void OnPointerDown(PointerEvent eventData)
    {
        room.CancelTimeOut();
        // Stopped in the middle of a jump, it falls. Stopped beside the picture, it would be lost.
        if (!IsOnStool && !isDragged && Camera.For(this).IsInView(Transform.Position)) LetGo();
        base.OnPointerDown(eventData);
    }

    public override void OnPointerUp(PointerEvent eventData)
    {
        room.CancelTimeOut();
        base.OnPointerUp(eventData);
        wantsDown &= Seat == room.stoolPeg;
        if (wantsDown && touchEventData is null) Restart(ref plan, JumpFromStool());
    }

    protected override void HandleLetGo()
    {
        base.HandleLetGo();
        plan?.Stop();
    }

    protected override void HandleOnDragUpdate(Vector3 position, Quaternion rotation, PointerEvent eventData) =>
        Transform.SetPose(room.Dimensions.Hold(position), rotation);

    void RunFromRoom()
    {
        var exit = room.OffscreenPosition(Transform.Position, sideOf: Transform);
        TurnTo(exit, () => WalkTo(exit, () => After(ref plan, 5, room.IntroducePug)));
    }

    IEnumerator<Wait> JumpFromStool()
    {
        ShowImpatience(2);
        yield return Wait.Seconds(.5f);
        wantsDown = false;
        Motions.HopTo(room.pugTargetPosition, RunFromRoom, style: new(.35f, .5f / Transform.Scale.Y));
    }
}
