namespace Mobbi.AnimalNurturing;

/// <summary>
/// Nobody looks after the pet: after ten seconds it is bored, after twenty it sulks, and after thirty it wishes for something else.
/// Whatever else it is about makes it count anew.
/// </summary>
public sealed class LackOfCareBehaviour : HouseComponent, IBehaviour
{
    const float Impatient = 10;
    const float Unhappy = 20;
    const float GiveUpSeconds = 30;
    const float RestartSeconds = 5;

    float timer;
    float repeatTimer;
    bool startTimer;
    bool loopRepeatTimer;

    /// <summary>The greeting is over.</summary>
    public void Begin()
    {
        IsEnabled = true;
        loopRepeatTimer = true;
        startTimer = true;
    }

    /// <summary>It has a wish that somebody could grant.</summary>
    public void RestartTimer() => startTimer = true;

    public void ResetTimer()
    {
        timer = 0;
        repeatTimer = 0;
        startTimer = false;
    }

    /// <summary>Somebody has sent it to bed. The clock stands until the alarm rings.</summary>
    public void PauseTimer() => IsEnabled = startTimer = false;

    public void UnpauseTimer() => IsEnabled = startTimer = true;

    public void Cancel() => ResetTimer();

    protected override void OnUpdate()
    {
        if (startTimer) Count();
        if (!loopRepeatTimer || (repeatTimer += Time.Delta) < RestartSeconds) return;
        repeatTimer = 0;
        startTimer = true;
    }

    void Count()
    {
        float before = timer;
        timer += Time.Delta;
        House.behaviours.StartAction(this);
        if (Passes(Impatient)) House.expressions.Show(Expression.Unimpressed);
        else if (Passes(Unhappy))
        {
            House.petAnimator.PettingAnnoyedFeedback();
            House.expressions.Show(Expression.Grumpy);
        }
        else if (Passes(GiveUpSeconds))
        {
            House.thoughts.Disappear();
            House.thoughts.RevealThoughtBubble(.5f);
            House.expressions.Show(Expression.Unimpressed);
            House.petting.ResetTapCount();
            ResetTimer();
        }

        bool Passes(float seconds) => before <= seconds && timer > seconds;
    }
}
