namespace Mobbi.HomeSweetHome;

/// <summary>Cat on the roof. When tapped, it sometimes hunts the bird, which escapes to the terrace.</summary>
public sealed class Cat_ROOM : RoomPet
{
    public Bird_ROOM bird = null!;
    public AttachPoint benchAttachPoint = null!;
    public CameraIntrestPoint_ROOM roof = null!;

    /// <summary>Makes the cat hunt the bird. Has no effect if the cat is busy.</summary>
    public void SeekBird()
    {
        if (!IsBusy) StartTaskOnTap(HuntBird);
    }

    public void TapReaction() => PlayReaction("DoTap1", SFX.hh_cat_incorrect);

    public void Complain() => PlayReaction("DoTap2", SFX.hh_cat_correct);

    /// <summary>Called when the cat is attached to a point. The cat reacts as to a tap when it is put on the bench.</summary>
    public override void HandleAttachedToPoint(AttachPoint point)
    {
        base.HandleAttachedToPoint(point);
        if (point == benchAttachPoint) TapReaction();
    }

    protected override void HandleTap()
    {
        if (GameRandom.Happens(.5f) && bird.CanBeChasedByCat) SeekBird();
        else TapReaction();
    }

    void PlayReaction(string trigger, string sound)
    {
        // The hunt may continue after the camera has left the roof. In this case, the cat makes no sound.
        if (SceneController_ROOM.Instance.IsThisTheCurrentIntrestPoint(roof)) Sound.PlayIfIdle(sound, Transform);
        this.Require<Animator>().SetTrigger(trigger);
    }

    IEnumerator<Wait> HuntBird(FigureTask task)
    {
        try
        {
            bird.IsTouchable = false;
            yield return task.TurnTo(benchAttachPoint.Transform);
            yield return task.HopTo(() => benchAttachPoint.Transform);
            yield return task.TurnTo(bird.Transform);
            bird.GoToGarden();
            Complain();
            yield return Wait.Seconds(2);
        }
        finally { bird.IsTouchable = true; }
        yield return task.TurnTo(Camera.GetCameraOf(this).Transform);
    }
}
