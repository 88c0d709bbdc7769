namespace Mobbi.CreativeBuilding;

/// <summary>Arrow button to the next brick model. Bounces when it appears, and then pulses at intervals.</summary>
public sealed class NextArrow : Component
{
    /// <summary>Delay before an animator parameter of the arrow is reset to false, in seconds.</summary>
    const float SwitchTime = .2f;

    static readonly int appearHash = Animator.Hash("Appear");
    static readonly int pulseHash = Animator.Hash("Pulse");

    static readonly Wait pulseDealy = Wait.Seconds(8);

    /// <summary>Animator of the arrow, with the parameters "Appear" and "Pulse".</summary>
    public Animator animator = null!;

    Coroutine? pulsing;

    /// <summary>Raised when the arrow pulses to prompt the player.</summary>
    public event Action? Prompted;

    public void Reveal()
    {
        Object.IsActive = true;
        RunCoroutine(SetParameterBriefly(appearHash));
        Restart(ref pulsing, PulseRepeatedly());
    }

    IEnumerator<Wait> SetParameterBriefly(int parameter)
    {
        animator.SetBool(parameter, true);
        yield return Wait.Seconds(SwitchTime);
        animator.SetBool(parameter, false);
    }

    IEnumerator<Wait> PulseRepeatedly()
    {
        while (true)
        {
            yield return pulseDealy;
            Prompted?.Invoke();
            yield return Wait.For(SetParameterBriefly(pulseHash));
            yield return Wait.NextFrame;
        }
    }

    public void Hide() => Object.IsActive = false;
}
