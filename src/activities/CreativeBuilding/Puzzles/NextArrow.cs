namespace Mobbi.CreativeBuilding;

/// <summary>The arrow to the next model. It comes with a bounce, and pulses now and then until the child has gone on.</summary>
public sealed class NextArrow : Component
{
    /// <summary>Seconds for which an animator has to see a switch.</summary>
    const float SwitchTime = .2f;

    static readonly int appearHash = Animator.Hash("Appear");
    static readonly int pulseHash = Animator.Hash("Pulse");

    static readonly Wait pulseDealy = Wait.Seconds(8);

    /// <summary>Has "Appear" and "Pulse".</summary>
    public Animator animator = null!;

    Coroutine? pulsing;

    /// <summary>Pulses with a sound.</summary>
    public event Action? Prompted;

    public void Reveal()
    {
        Object.IsActive = true;
        Run(SetParameterBriefly(appearHash));
        Restart(ref pulsing, PulseRepeatedly());
    }

    public void Hide() => Object.IsActive = false;

    IEnumerator<Wait> PulseRepeatedly()
    {
        while (true)
        {
            yield return pulseDealy;
            Prompted?.Invoke();
            yield return Wait.For(SetParameterBriefly(pulseHash));
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> SetParameterBriefly(int parameter)
    {
        animator.SetBool(parameter, true);
        yield return Wait.Seconds(SwitchTime);
        animator.SetBool(parameter, false);
    }
}
