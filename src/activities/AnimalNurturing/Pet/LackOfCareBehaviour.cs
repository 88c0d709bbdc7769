namespace Mobbi.AnimalNurturing;

/// <summary>
/// Behaviour in which the pet reacts to being neglected. It first gets bored, then grumpy, and finally has another wish. Any other
/// behaviour resets the neglect timer.
/// </summary>
public sealed class LackOfCareBehaviour : HouseComponent, IBehaviour
{
    /// <summary>Time without care before the pet becomes bored, in seconds.</summary>
    const float ImpatientSeconds = 10;

    /// <summary>Time without care before the pet becomes grumpy, in seconds.</summary>
    const float UnhappySeconds = 20;

    /// <summary>Time without care before the pet has another wish, in seconds.</summary>
    const float NewWishSeconds = 30;

    /// <summary>Interval at which the neglect timer is switched on again, in seconds. It is off while the pet is being cared for.</summary>
    const float RestartSeconds = 5;

    /// <summary>Neglect timer: time since the pet was last cared for, in seconds.</summary>
    float timer;

    /// <summary>Time since the neglect timer was last restarted automatically, in seconds.</summary>
    float repeatTimer;

    /// <summary>Whether the neglect timer is running.</summary>
    bool startTimer;

    /// <summary>Whether the neglect timer is switched on again automatically. False until the pet has greeted the player.</summary>
    bool loopRepeatTimer;

    /// <summary>
    /// Starts the neglect timer, which measures how long the pet has not been cared for. Called once, after the pet's greeting.
    /// </summary>
    public void Begin()
    {
        loopRepeatTimer = true;
        UnpauseTimer();
    }

    /// <summary>Starts the neglect timer. Called when the pet has a new wish.</summary>
    public void RestartTimer() => startTimer = true;

    /// <summary>Stops the neglect timer, and sets it to 0.</summary>
    public void ResetTimer()
    {
        timer = 0;
        repeatTimer = 0;
        startTimer = false;
    }

    /// <summary>
    /// Pauses the neglect timer until <see cref="UnpauseTimer"/> is called. Called when the player sends the pet to sleep.
    /// </summary>
    public void PauseTimer()
    {
        startTimer = false;
        IsEnabled = false;
    }

    /// <summary>Resumes the neglect timer after <see cref="PauseTimer"/>. Called when the alarm clock rings.</summary>
    public void UnpauseTimer()
    {
        startTimer = true;
        IsEnabled = true;
    }

    public void Cancel() => ResetTimer();

    protected override void OnUpdate()
    {
        if (startTimer) AdvanceTimer();
        if (loopRepeatTimer) AdvanceRepeatTimer();
    }

    void AdvanceRepeatTimer()
    {
        repeatTimer += Time.Delta;
        if (repeatTimer < RestartSeconds) return;
        repeatTimer = 0;
        RestartTimer();
    }

    void AdvanceTimer()
    {
        House.behaviours.StartAction(this);
        float previousTimer = timer;
        timer += Time.Delta;
        if (HasJustPassed(ImpatientSeconds)) House.expressions.Show(Expression.Unimpressed);
        else if (HasJustPassed(UnhappySeconds)) ShowAnger();
        else if (HasJustPassed(NewWishSeconds)) ChangeWish();

        bool HasJustPassed(float seconds) => previousTimer <= seconds && timer > seconds;
    }

    void ShowAnger()
    {
        House.petAnimator.PettingAnnoyedFeedback();
        House.expressions.Show(Expression.Grumpy);
    }

    void ChangeWish()
    {
        House.thoughtBubble.Disappear();
        House.thoughtBubble.RevealThoughtBubble(.5f);
        House.expressions.Show(Expression.Unimpressed);
        House.petting.ResetTapCount();
        ResetTimer();
    }
}
