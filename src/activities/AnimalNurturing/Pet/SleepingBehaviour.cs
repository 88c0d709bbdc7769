namespace Mobbi.AnimalNurturing;

/// <summary>Sleep of the pet. The pet only falls asleep if it wants to, and sleeps until the alarm clock rings.</summary>
public sealed class SleepingBehaviour : HouseComponent, IBehaviour
{
    /// <summary>Time after a refusal until the other bricks can be used, in seconds.</summary>
    const float RefusalSeconds = 1;

    /// <summary>Called when the player sends the pet to sleep.</summary>
    public void SleepOnBed()
    {
        if (House.thoughts.ThoughtBubbleVisible)
        {
            if (House.thoughts.CurrentThought == Wish.Zzz) FallAsleep();
            else Refuse();
        }
        House.lackOfCare.PauseTimer();
    }

    /// <summary>Called when the alarm clock rings, also if the pet is awake.</summary>
    public void WakeUp()
    {
        var expressions = House.expressions;
        bool wantsToSleep = House.thoughts.CurrentThought == Wish.Zzz;
        if (wantsToSleep)
        {
            expressions.Show(Expression.Grumpy);
            House.hearts.RemoveHeart();
        }
        if (House.IsBusy(Busy.Asleep))
        {
            House.SetBusy(Busy.Asleep, false);
            expressions.Show(Expression.Happy);
            expressions.ResetAnnoyanceLevel();
        }
        else Protest();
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
        // A crying pet forgets its wish.
        bool isCrying = Protest() == Expression.Crying;
        if (isCrying) After(RefusalSeconds / 2, () => House.thoughts.Disappear());
        House.thoughts.StartThinking();
        After(RefusalSeconds, () => House.SetBusy(Busy.Refusing, false));
    }

    /// <summary>Shows how annoyed the pet is, and returns its expression.</summary>
    Expression Protest()
    {
        var expression = House.expressions.IncreaseAnnoyanceLevel() switch
        {
            1 => Expression.Grumpy,
            2 => Expression.Uncomfortable,
            _ => Expression.Crying,
        };
        House.expressions.Show(expression);
        return expression;
    }
}
