namespace Mobbi.FireRescue;

/// <summary>Puddle near the pool that splashes when touched. In flight, the touch also steers the helicopter.</summary>
public sealed class PoolPartyPuddle : Component
{
    MobbiTouchInput touchInput = null!;

    protected override void OnCreated()
    {
        touchInput = this.Require<MobbiTouchInput>();
        touchInput.OnTouch += HandleTouch;
    }

    protected override void OnDestroyed() => touchInput.OnTouch -= HandleTouch;

    static void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        // A long press counts too, because small children press slowly.
        if (type is MobbiTouchInputType.Tap or MobbiTouchInputType.LongPressBegin)
            HelicopterSplashController.Instance!.SplashAt(pointer!.WorldPosition, GameRandom.Range(.75f, 1));
        HelicopterPointerNavigationController.Steer(pointer, value, type);
    }
}
