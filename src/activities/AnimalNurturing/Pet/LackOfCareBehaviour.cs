namespace Mobbi.AnimalNurturing;

/// <summary>
/// Behaviour in which the pet reacts to a lack of care. The pet first gets bored, then grumpy, and finally has another wish. Any other
/// behaviour resets the timer that measures the lack of care.
/// </summary>
public sealed class LackOfCareBehaviour : HouseComponent, IBehaviour
{
    /// <summary>Time without care after which the pet is bored, in seconds.</summary>
    const float ImpatientSeconds = 10;

    /// <summary>Time without care after which the pet is grumpy, in seconds.</summary>
    const float UnhappySeconds = 20;

    /// <summary>Time without care after which the pet has another wish, in seconds.</summary>
    const float NewWishSeconds = 30;

    /// <summary>Interval at which a stopped lack-of-care timer is restarted automatically, in seconds.</summary>
    const float RestartSeconds = 5;

    /// <summary>Time since the pet was last cared for, in seconds.</summary>
    float timer;

    /// <summary>Time since the last automatic restart of the lack-of-care timer, in seconds.</summary>
    float repeatTimer;

    /// <summary>Whether the timer that measures the lack of care is running.</summary>
    bool startTimer;

    /// <summary>Whether the lack-of-care timer is restarted automatically when it has stopped.</summary>
    bool loopRepeatTimer;

    /// <summary>Starts the timer that measures the lack of care for the first time. Called after the pet's greeting.</summary>
    public void Begin()
    {
        IsEnabled = true;
        loopRepeatTimer = true;
        startTimer = true;
    }

    /// <summary>Starts the timer that measures the lack of care. Called when the pet has a new wish.</summary>
    public void RestartTimer() => startTimer = true;

    /// <summary>Stops the timer that measures the lack of care, and sets it to 0.</summary>
    public void ResetTimer()
    {
        timer = 0;
        repeatTimer = 0;
        startTimer = false;
    }

    /// <summary>
    /// Pauses the timer that measures the lack of care until <see cref="UnpauseTimer"/> is called. Called when the player sends the pet to
    /// sleep.
    /// </summary>
    public void PauseTimer()
    {
        startTimer = false;
        IsEnabled = false;
    }

    /// <summary>
    /// Resumes the timer that measures the lack of care after <see cref="PauseTimer"/>. Called when the alarm clock rings.
    /// </summary>
    public void UnpauseTimer()
    {
        startTimer = true;
        IsEnabled = true;
    }

    public void Cancel() => ResetTimer();

    protected override void OnUpdate()
    {
        if (startTimer) AdvanceTimer();
        if (!loopRepeatTimer) return;
        repeatTimer += Time.Delta;
        if (repeatTimer < RestartSeconds) return;
        repeatTimer = 0;
        startTimer = true;
    }

    void AdvanceTimer()
    {
        float previousTimer = timer;
        timer += Time.Delta;
        House.behaviours.StartAction(this);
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
        House.thoughts.Disappear();
        House.thoughts.RevealThoughtBubble(.5f);
        House.expressions.Show(Expression.Unimpressed);
        House.petting.ResetTapCount();
        ResetTimer();
    }
}
