namespace Mobbi.AnimalNurturing;

/// <summary>
/// Behaviour in which the pet reacts to strokes. The pet likes the first strokes, and the third makes it happy. From the fifth stroke on,
/// it is annoyed and has to calm down.
/// </summary>
public sealed class PettingBehaviour : HouseComponent, IBehaviour
{
    /// <summary>Minimum time between two strokes of the pet that count, in seconds.</summary>
    const float tapCooldown = 2;

    /// <summary>Time without strokes after which the annoyed pet calms down, in seconds.</summary>
    const float tapCoolEmotionalCooldown = 10;

    /// <summary>Game time at or after which the next stroke of the pet counts, in seconds.</summary>
    double nextPetTime;

    /// <summary>Game time at which the annoyed pet calms down, in seconds.</summary>
    double nextCooldownToPetChill;

    /// <summary>Whether the pet is annoyed by too many strokes and has to calm down.</summary>
    bool isCoolingDown;

    /// <summary>Number of strokes that have counted since the pet last calmed down.</summary>
    public int tapCount { get; private set; }

    /// <summary>Makes the pet react to a stroke. Has no effect while the pet sleeps or is being washed.</summary>
    public void StrokePet()
    {
        bool isResponsive = House.behaviours.CurrentBehaviour is not (null or SleepingBehaviour);
        if (House.pet.petObject is null || House.IsBusy(BusyStates.Washing) || !isResponsive) return;
        nextCooldownToPetChill = Time.Now + tapCoolEmotionalCooldown;
        House.behaviours.StartAction(this);
        if (Time.Now < nextPetTime)
        {
            House.expressions.Squeeze();
            return;
        }
        nextPetTime = Time.Now + tapCooldown;
        tapCount++;
        PlayReaction();
        House.SetBusy(BusyStates.Petted, isBusy: true);
    }

    public void ResetTapCount() => tapCount = 0;

    protected override void OnUpdate()
    {
        if (!isCoolingDown || Time.Now < nextCooldownToPetChill) return;
        isCoolingDown = false;
        tapCount = 0;
        // A sleeping or happy pet keeps its expression.
        bool keepsExpression = House.expressions.Current is Expression.Sleeping or Expression.Happy;
        if (!keepsExpression) House.expressions.Show(Expression.Unimpressed);
    }

    void PlayReaction()
    {
        var animator = House.petAnimator;
        var expressions = House.expressions;
        switch (tapCount)
        {
            case 3:
                expressions.Show(Expression.Happy);
                animator.HappyFeedback();
                House.hearts.AddHeart();
                return;
            case < 5:
                animator.PettingFeedback();
                expressions.Squeeze();
                if (tapCount == 2) Sound.PlayIfIdle(House.pet.GetSoundName("happy"));
                return;
            case 5:
                expressions.Show(Expression.Unimpressed);
                break;
            case 6:
                expressions.Show(Expression.Crying);
                break;
            default:
                House.hearts.RemoveHeart();
                break;
        }
        isCoolingDown = true;
        animator.PettingAnnoyedFeedback();
    }
}
