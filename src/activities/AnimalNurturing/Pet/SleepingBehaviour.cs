namespace Mobbi.AnimalNurturing;

/// <summary>The pet's sleep: it comes when the pet wants it, and ends when the alarm clock rings.</summary>
public sealed class SleepingBehaviour : HouseComponent, IBehaviour
{
    /// <summary>Seconds until the other bricks answer again, if it would not sleep.</summary>
    const float RefusalSeconds = 1;

    /// <summary>Somebody has sent it to bed.</summary>
    public void SleepOnBed()
    {
        if (House.thoughts.ThoughtBubbleVisible)
        {
            if (House.thoughts.CurrentThought == Wish.Zzz) FallAsleep();
            else Refuse();
        }
        House.lackOfCare.PauseTimer();
    }

    /// <summary>The alarm clock rings, whether it sleeps or not.</summary>
    public void WakeUp()
    {
        var face = House.expressions;
        if (House.thoughts.CurrentThought == Wish.Zzz)
        {
            face.Show(Expression.Grumpy);
            House.hearts.RemoveHeart();
        }
        if (House.IsBusy(Busy.Asleep))
        {
            House.SetBusy(Busy.Asleep, false);
            face.Show(Expression.Happy);
            face.ResetAnnoyanceLevel();
        }
        else Protest(face);
        House.behaviours.StartAction(House.care);
        House.lackOfCare.UnpauseTimer();
        House.thoughts.AlarmDisappear();
        House.thoughts.StartThinking();
    }

    void FallAsleep()
    {
        House.expressions.ResetAnnoyanceLevel();
        House.behaviours.StartAction(this);
        Sound.PlayIfIdle(SFX.pets_bedroom_snooze_brick_sounds, Transform);
        House.expressions.Show(Expression.Sleeping);
        House.hearts.AddHeart();
        House.thoughts.ShowAlarmClock();
        House.SetBusy(Busy.Asleep, true);
        House.prompt.PromptAlarm();
    }

    void Refuse()
    {
        House.SetBusy(Busy.Refusing, true);
        // In tears it forgets what it wanted.
        if (Protest(House.expressions) == Expression.Crying) After(RefusalSeconds / 2, () => House.thoughts.Disappear());
        House.thoughts.StartThinking();
        After(RefusalSeconds, () => House.SetBusy(Busy.Refusing, false));
    }

    static Expression Protest(PetExpressionController pet)
    {
        var face = pet.IncreaseAnnoyanceLevel() switch
        {
            1 => Expression.Grumpy,
            2 => Expression.Uncomfortable,
            _ => Expression.Crying,
        };
        pet.Show(face);
        return face;
    }
}
