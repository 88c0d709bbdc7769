namespace Mobbi.FireRescue;

/// <summary>A puddle that splashes under a finger, and steers the helicopter like the sky.</summary>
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
        // A finger that rests there steers, and gets its splash all the same.
        if (type is MobbiTouchInputType.Tap or MobbiTouchInputType.LongPressBegin)
            HelicopterSplashController.Instance!.SplashAt(pointer!.WorldPosition, Chance.Range(.75f, 1));
        HelicopterPointerNavigationController.Steer(pointer, value, type);
    }
}
