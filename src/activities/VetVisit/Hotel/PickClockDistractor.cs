using Mobbi.Effects;
using static Mobbi.AtTheVet.Audio_AtTheVet;

namespace Mobbi.AtTheVet;

/// <summary>Clock used as a distractor in the pet hotel. Its hands spin when tapped.</summary>
sealed class PickClockDistractor() : PickProp(SFX.avet_decoy_clock_spin)
{
    protected override void HandleTap()
    {
        TriggerSurprise();
        Transform.Wobble();
        this.Get<AnalogClock>()?.SpinHands();
    }
}
