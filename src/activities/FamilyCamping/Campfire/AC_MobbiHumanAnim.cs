namespace Mobbi.FamilyCamping;

/// <summary>Plays the animations of a character at the campfire, and raises events while the character eats.</summary>
public class AC_MobbiHumanAnim : Component
{
    const string SleepingParameter = "IsSleeping";
    const string SingingParameter = "IsSinging";
    const string HoldingGuitarParameter = "IsHoldingGuitar";

    public Animator animator = null!;

    /// <summary>Raised each time the character chews. The argument is the number of crumbs that fall.</summary>
    public event Action<int>? OnChewEvent;

    /// <summary>Raised when the eating animation ends, even if another animation has interrupted it.</summary>
    public event Action? OnEatenEvent;

    public bool IsIdle => animator.IsInState("Idle");

    public bool IsSleeping => animator.GetBool(SleepingParameter);

    public bool IsSinging => animator.GetBool(SingingParameter);

    public bool IsHoldingGuitar => animator.GetBool(HoldingGuitarParameter);

    public void Idle() => Trigger("DoIdle");

    public virtual void Wave() => Trigger("DoWave");

    public void Happy() => animator.SetTrigger("DoHappy");

    public void Fart() => Trigger("DoFreak");

    public void Laugh() => Trigger("DoLaugh");

    public void Sit(bool isSitting)
    {
        animator.SetBool("IsSitting", isSitting);
        animator.SetTrigger("DoSit");
    }

    public void Sleep(bool isSleeping) => animator.SetBool(SleepingParameter, isSleeping);

    public void Sing(bool isSinging) => animator.SetBool(SingingParameter, isSinging);

    public void PlayGuitar(bool isPlaying) => animator.SetBool("IsPlayingGuitar", isPlaying);

    public void HoldGuitar(bool isHolding) => animator.SetBool(HoldingGuitarParameter, isHolding);

    public void HoldProp(bool isHolding)
    {
        if (isHolding) animator.SetTrigger("DoHoldProp");
        animator.SetBool("IsHoldingProp", isHolding);
    }

    public void Eat()
    {
        animator.SetTrigger("DoEat");
        animator.SetBool("IsEating", true);
    }

    /// <summary>Sets an animation trigger, and resets it after a moment if it has not started a transition.</summary>
    protected void Trigger(string trigger)
    {
        animator.SetTrigger(trigger);
        RunCoroutine(Utils.ResetTrigger(animator, trigger, delay: .05f));
    }

    protected override void OnCreated()
    {
        animator.ClipEventReached += mark =>
        {
            if (mark.Name == HandClips.Chew) OnChewEvent?.Invoke((int)mark.Number);
            else if (mark.Name == HandClips.Eaten) OnEatenEvent?.Invoke();
        };
        animator.StateExited += state =>
        {
            if (state.Name == "Eat") OnEatenEvent?.Invoke();
        };
    }
}
