using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Chicken that waves when tapped, and can wander about.</summary>
public class ChickenTottle_TSG : TSG_Tottle
{
    const float WanderSeconds = 10;

    /// <summary>Whether the chicken wanders about when idle.</summary>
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
