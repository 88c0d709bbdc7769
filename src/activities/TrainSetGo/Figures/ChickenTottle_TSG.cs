using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Struts about, and has time for everybody who taps it.</summary>
public class ChickenTottle_TSG : TSG_Tottle
{
    const float WanderSeconds = 10;

    public bool Wandering;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Wandering && IsIdle) Wander(WanderSeconds);
    }

    protected override void HandleTap()
    {
        TrySetState(new IdleState());
        WhenIdle(() => WaveAt(null));
    }
}
