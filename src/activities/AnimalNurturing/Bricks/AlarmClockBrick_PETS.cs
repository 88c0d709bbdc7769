namespace Mobbi.AnimalNurturing;

/// <summary>Makes the pet hop on its bed and wakes it up. It is the only brick that answers while the pet sleeps.</summary>
public sealed class AlarmClockBrick_PETS : BedroomBrick_PETS
{
    const float jumpHeight = .1f;
    const float jumpDuration = .2f;
    const float Back = .5f;
    const float Pause = 1;
    const float Blink = .1f;

    /// <summary>On the bed.</summary>
    public Transform originAttachPoint = null!;

    protected override Busy LockedBy => Busy.Playing;

    protected override void Use()
    {
        Sound.PlayIfIdle(SFX.pets_bedroom_alarmclock_brick_ontap, Transform);
        House.SetBusy(Busy.Playing, true);
        Run(Ring());
        House.sleeping.WakeUp();
        House.prompt.StopAlarmPrompt();
        House.rooms.FadeOutCover(Blink);
    }

    IEnumerator<Wait> Ring()
    {
        try
        {
            House.petAnimator.KillTweens();
            var pet = House.petAnimator.Transform;
            var bed = originAttachPoint.Position;
            yield return Wait.For(pet.JumpTo(bed + new Vector3(0, jumpHeight, 0), jumpHeight, jumpDuration));
            yield return Wait.For(pet.MoveTo(bed, Back));
            yield return Wait.Seconds(Pause);
        }
        finally
        {
            if (House.IsAlive()) House.SetBusy(Busy.Playing, false);
        }
    }
}
