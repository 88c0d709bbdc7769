namespace Mobbi.AnimalNurturing;

/// <summary>
/// Behaviour in which the pet reacts to strokes. It likes the first few strokes, and the third makes it happy. From the fifth on, strokes
/// annoy the pet, and it has to calm down.
/// </summary>
public sealed class PettingBehaviour : HouseComponent, IBehaviour
{
    /// <summary>Number of the stroke that triggers the pet's happy sound.</summary>
    const int PurringStroke = 2;

    /// <summary>Number of the stroke that makes the pet happy and earns a heart.</summary>
    const int HappyStroke = 3;

    /// <summary>Number of the first stroke that annoys the pet.</summary>
    const int AnnoyingStroke = 5;

    /// <summary>Number of the stroke that makes the pet cry. Each further stroke costs a heart.</summary>
    const int CryingStroke = 6;

    /// <summary>Minimum time between two strokes for both to count, in seconds.</summary>
    const float tapCooldown = 2;

    /// <summary>Time without strokes after which the annoyed pet calms down, in seconds.</summary>
    const float tapCoolEmotionalCooldown = 10;

    /// <summary>Game time from which the next stroke counts, in seconds.</summary>
    double nextPetTime;

    /// <summary>Game time at which the annoyed pet calms down, in seconds.</summary>
    double nextCooldownToPetChill;

    /// <summary>Whether the pet is annoyed by too many strokes and has to calm down.</summary>
    bool isCoolingDown;

    /// <summary>Number of counted strokes since the pet last calmed down.</summary>
    public int tapCount { get; private set; }

    /// <summary>Makes the pet react to a stroke, unless it is asleep or being washed.</summary>
    public void StrokePet()
    {
        if (!IsPetResponsive()) return;
        nextCooldownToPetChill = Time.Now + tapCoolEmotionalCooldown;
        House.behaviours.StartAction(this);
        if (Time.Now < nextPetTime) House.expressions.Squeeze();
        else CountStroke();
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

    bool IsPetResponsive()
    {
        if (House.pet.petObject is null || House.IsBusy(BusyStates.Washing)) return false;
        return House.behaviours.CurrentBehaviour is not (null or SleepingBehaviour);
    }

    void CountStroke()
    {
        nextPetTime = Time.Now + tapCooldown;
        tapCount++;
        if (tapCount == HappyStroke) Rejoice();
        else if (tapCount < AnnoyingStroke) EnjoyStroke();
        else ResentStroke();
        House.SetBusy(BusyStates.Petted, isBusy: true);
    }

    void EnjoyStroke()
    {
        House.petAnimator.PettingFeedback();
        House.expressions.Squeeze();
        if (tapCount == PurringStroke) Sound.PlayIfIdle(House.pet.GetSoundName("happy"));
    }

    void Rejoice()
    {
        House.expressions.Show(Expression.Happy);
        House.petAnimator.HappyFeedback();
        House.hearts.AddHeart();
    }

    void ResentStroke()
    {
        if (tapCount == AnnoyingStroke) House.expressions.Show(Expression.Unimpressed);
        else if (tapCount == CryingStroke) House.expressions.Show(Expression.Crying);
        else House.hearts.RemoveHeart();
        isCoolingDown = true;
        House.petAnimator.PettingAnnoyedFeedback();
    }
}
