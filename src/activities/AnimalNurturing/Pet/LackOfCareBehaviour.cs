namespace Mobbi.AnimalNurturing;

/// <summary>
/// Behaviour in which the pet reacts to neglect. It first gets bored, then grumpy, and finally changes its wish. Any other behaviour resets
/// the neglect timer.
/// </summary>
public sealed class LackOfCareBehaviour : HouseComponent, IBehaviour
{
    /// <summary>Time without care before the pet becomes bored, in seconds.</summary>
    const float ImpatientSeconds = 10;

    /// <summary>Time without care before the pet becomes grumpy, in seconds.</summary>
    const float UnhappySeconds = 20;

    /// <summary>Time without care before the pet changes its wish, in seconds.</summary>
    const float NewWishSeconds = 30;

    readonly NeglectTimer neglectTimer = new();

    /// <summary>
    /// Starts the neglect timer, which measures how long the pet has gone without care. Called once, after the pet's greeting.
    /// </summary>
    public void Begin()
    {
        neglectTimer.EnableRestart();
        UnpauseTimer();
    }

    /// <summary>Starts the neglect timer. Called when the pet has a new wish.</summary>
    public void RestartTimer() => neglectTimer.Start();

    /// <summary>Stops the neglect timer, and resets it to 0.</summary>
    public void ResetTimer() => neglectTimer.Reset();

    /// <summary>
    /// Pauses the neglect timer until <see cref="UnpauseTimer"/> is called. Called when the player sends the pet to sleep.
    /// </summary>
    public void PauseTimer()
    {
        neglectTimer.Stop();
        IsEnabled = false;
    }

    /// <summary>Resumes the neglect timer after <see cref="PauseTimer"/>. Called when the alarm clock rings.</summary>
    public void UnpauseTimer()
    {
        neglectTimer.Start();
        IsEnabled = true;
    }

    public void Cancel() => ResetTimer();

    protected override void OnUpdate()
    {
        if (neglectTimer.IsRunning) UpdateNeglect();
        neglectTimer.RestartIfDue();
    }

    void UpdateNeglect()
    {
        House.behaviours.StartAction(this);
        neglectTimer.Advance();
        if (neglectTimer.HasJustPassed(ImpatientSeconds)) House.expressions.Show(Expression.Unimpressed);
        else if (neglectTimer.HasJustPassed(UnhappySeconds)) ShowAnger();
        else if (neglectTimer.HasJustPassed(NewWishSeconds)) ChangeWish();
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
