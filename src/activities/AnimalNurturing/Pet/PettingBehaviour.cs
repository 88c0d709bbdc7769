namespace Mobbi.AnimalNurturing;

/// <summary>
/// What the pet thinks of being stroked: it likes that three times, bears it once more, and then has had enough for a while.
/// </summary>
public sealed class PettingBehaviour : HouseComponent, IBehaviour
{
    /// <summary>Seconds between two strokes that count, and after the last one until it has calmed down.⧉2</summary>
    const float tapCooldown = 2;
    const float tapCoolEmotionalCooldown = 10;

    double nextPetTime;
    double nextCooldownToPetChill;

    /// <summary>It has had enough.</summary>
    bool isCoolingDown;

    public int tapCount { get; private set; }

    public void Stroke()
    {
        if (House.pet.petObject is null || House.IsBusy(Busy.Washing)
            || House.behaviours.CurrentBehaviour is null or SleepingBehaviour) return;
        nextCooldownToPetChill = Time.Now + tapCoolEmotionalCooldown;
        House.behaviours.StartAction(this);
        if (Time.Now < nextPetTime)
        {
            House.expressions.Squeeze();
            return;
        }
        nextPetTime = Time.Now + tapCooldown;
        tapCount++;
        React();
        House.SetBusy(Busy.Petted, true);
    }

    public void ResetTapCount() => tapCount = 0;

    protected override void OnUpdate()
    {
        if (!isCoolingDown || Time.Now < nextCooldownToPetChill) return;
        isCoolingDown = false;
        tapCount = 0;
        // Asleep or content, it has long forgotten.
        if (House.expressions.Current is not (Expression.Sleeping or Expression.Happy)) House.expressions.Show(Expression.Unimpressed);
    }

    void React()
    {
        var pet = House.petAnimator;
        var face = House.expressions;
        switch (tapCount)
        {
            case 3:
                face.Show(Expression.Happy);
                pet.HappyFeedback();
                House.hearts.AddHeart();
                return;
            case < 5:
                pet.PettingFeedback();
                face.Squeeze();
                if (tapCount == 2) Sound.PlayIfIdle(House.pet.SoundFor("happy"));
                return;
            case 5:
                face.Show(Expression.Unimpressed);
                break;
            case 6:
                face.Show(Expression.Crying);
                break;
            default:
                House.hearts.RemoveHeart();
                break;
        }
        isCoolingDown = true;
        pet.PettingAnnoyedFeedback();
    }
}
