using AudioId = Mobbi.FireRescue.HelicopterHighSceneController.AudioId;

namespace Mobbi.FireRescue;

/// <summary>The parasol of the stand. It spins under fingers and water, and water on it counts for the stand.</summary>
public sealed class HotDogParasol : RelatedMissionTarget, IHitByWaterHandler
{
    const float SpinSeconds = 1.5f;

    public Transform parasol = null!;

    MobbiTouchInput touchInput = null!;
    Coroutine? spin;
    bool isLongPress;
    bool isSpinActive;
    Flick flick;

    public void SpinParasol()
    {
        Spin(-1);
        HelicopterHighSceneController.Instance.ResetTimeout();
    }

    public void HandleHitByWater()
    {
        if (!isSpinActive) SpinParasol();
    }

    protected override void OnCreated()
    {
        touchInput = this.Require<MobbiTouchInput>();
        touchInput.OnTouch += HandleTouch;
    }

    // What spun when the site was left stands still now.
    protected override void OnEnabled() => isSpinActive = isLongPress = false;

    protected override void OnDestroyed() => touchInput.OnTouch -= HandleTouch;

    void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        switch (type)
        {
            case MobbiTouchInputType.Tap: SpinParasol(); break;

            case MobbiTouchInputType.DragUpdate: parasol.Rotate(y: -flick.Follow(pointer!)); break;

            case MobbiTouchInputType.DragEnd: Spin(Math.Clamp(-.01f * flick.Speed, -25, 25)); break;

            case MobbiTouchInputType.LongPressBegin:
                isLongPress = true;
                SpinParasol();
                break;

            case MobbiTouchInputType.LongPressEnd: isLongPress = false; break;
        }
    }

    void Spin(float speed)
    {
        Restart(ref spin, SpinCoroutine(speed));
    }

    IEnumerator<Wait> SpinCoroutine(float speed)
    {
        isSpinActive = true;
        Sound.Fire(AudioId.UmbrellaOnTap, Transform);
        for (float time = 0; time <= SpinSeconds || isLongPress; time += Time.Delta)
        {
            parasol.Rotate(y: 14 * speed * (1 - MathF.Min(time / SpinSeconds, 1)));
            yield return Wait.Frame;
        }
        isSpinActive = false;
    }
}
