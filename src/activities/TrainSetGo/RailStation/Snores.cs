using Mobbi.AttachPoints;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Little z's rise from whoever has a nap on a seat.</summary>
public sealed class Snores : Component
{
    public AttachPoint seat = null!;

    ParticleSystem letters = null!;
    bool wasAsleep;

    protected override void OnCreated() => letters = this.The<ParticleSystem>();

    protected override void OnUpdate()
    {
        bool isAsleep = seat.Attached is TSG_Tottle { IsVisible: true, CurrentState: SleepingState };
        if (isAsleep == wasAsleep) return;
        wasAsleep = isAsleep;
        if (isAsleep) letters.Play();
        else letters.Stop();
    }
}
