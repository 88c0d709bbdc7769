namespace Mobbi.FireRescue;

/// <summary>Base class for hose puzzle targets that spin when tapped or hit by water.</summary>
abstract class WhoseHoseSpinnyTarget : Component, IWhoseHoseWinningTarget, IHitByWaterHandler
{
    // Rotation speed of the target after a tap, in degrees per second.
    const float TapSpeed = 500;

    // Rotation speed while water hits the target, in degrees per second.
    const float SprayedSpeed = 1000;

    // Rotation speed below which the target stops, in degrees per second.
    const float MinSpeed = 1;

    // Fraction of the target's rotation speed that remains after each frame without water.
    const float SpinRetention = .95f;

    /// <summary>Current spin speed, in degrees per second.</summary>
    protected float rotationSpeed;

    MobbiTouchInput touchInput = null!;
    Quaternion originalRotation;

    Transform IWhoseHoseWinningTarget.transform => Transform;

    SceneObject IWhoseHoseWinningTarget.gameObject => Object;

    protected static WhoseHoseSceneController Game => WhoseHoseSceneController.Instance!;

    public virtual void Init()
    {
        rotationSpeed = 0;
        Transform.Rotation = originalRotation;
    }

    public virtual void HandleHitByWater() => rotationSpeed = SprayedSpeed;

    protected override void OnCreated()
    {
        originalRotation = Transform.Rotation;
        touchInput = Object.GetOrAdd<MobbiTouchInput>();
        touchInput.IsDraggable = false;
        touchInput.OnTouchOrLenientTap += HandleTouch;
    }

    protected override void OnDestroyed() => touchInput.OnTouchOrLenientTap -= HandleTouch;

    protected override void OnUpdate()
    {
        if (!Game.IsActiveScene || rotationSpeed == 0) return;
        Transform.LocalRotation = Transform.LocalRotation * Angle.Euler(0, rotationSpeed * Time.Delta, 0);
        bool isAlmostStill = rotationSpeed < MinSpeed;
        rotationSpeed = isAlmostStill ? 0 : rotationSpeed * SpinRetention;
    }

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type != MobbiTouchInputType.Tap) return;
        rotationSpeed += TapSpeed;
        Sound.Restart("sfx_flag_spin", Transform);
    }
}
