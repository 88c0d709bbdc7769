using Mobbi.Effects;

namespace Mobbi.TrainSetGo;

/// <summary>Shows what time it is where the child is, and whirls its hands round when it is tapped.</summary>
public class TrainStationClock_RAIL : AbstractTappable
{
    public event Action? OnClockSpin;

    protected override void HandleTap()
    {
        if (!this.The<AnalogClock>().SpinHands()) return;
        Sound.PlayAgain(Audio_TrainSetGo.SFX.tsg_clock_spin, Transform);
        OnClockSpin?.Invoke();
    }
}
