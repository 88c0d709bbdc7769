using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Component for a chicken that can wander about, and waves when it is tapped.</summary>
public class ChickenTottle_TSG : TSG_Tottle
{
    const float WanderSeconds = 10;

    /// <summary>Whether the chicken wanders about while it is idle.</summary>
    public bool Wandering;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (Wandering && IsIdle) Wander(WanderSeconds);
    }

    protected override void HandleTap()
    {
        TrySetState(new IdleState());
        WhenIdle(() => WaveAtCamera());
    }
}
