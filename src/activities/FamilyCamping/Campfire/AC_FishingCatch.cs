namespace Mobbi.FamilyCamping;

/// <summary>
/// Component for the fish on the father's hook. When it has been caught, it flies to the campfire in an arc while spinning.
/// </summary>
public sealed class AC_FishingCatch : Component
{
    /// <summary>Delay before the caught fish leaves the hook, in seconds.</summary>
    const float ThrowDelay = .4f;

    const float FlightTime = 1.2f;
    const float ThrowHeight = 2;

    /// <summary>Rotation speed of the fish during its flight to the fire, in degrees per second.</summary>
    const float SpinDegreesPerSecond = 720;

    /// <summary>Parent of the fish while it hangs on the hook.</summary>
    public Transform hookRefPosParent = null!;

    /// <summary>Rotation of the fishing hook while the fish hangs on it, as Euler angles in degrees.</summary>
    public Vector3 hookAngles;

    Transform Hook => hookRefPosParent.Parent!;

    public void AttachToHook()
    {
        Transform.SetParent(hookRefPosParent, keepWorld: false);
        Transform.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
        Object.IsActive = true;
        Hook.EulerAngles = hookAngles;
    }

    public void ResetHook() => Hook.EulerAngles = default;

    /// <summary>Makes the caught fish fly to a position.</summary>
    /// <param name="onLanded">Called when the fish has arrived, before it disappears.</param>
    public void ToTarget(Vector3 target, Action<AC_FishingCatch>? onLanded)
    {
        StopCoroutines();
        RunCoroutine(Throw(target, onLanded));
    }

    IEnumerator<Wait> Throw(Vector3 target, Action<AC_FishingCatch>? onLanded)
    {
        ResetHook();
        yield return Wait.Seconds(ThrowDelay);
        Transform.Parent = null;
        Sound.Play("sfx_fish_jump", Transform);
        var start = Transform.Position;
        yield return Over(FlightTime, progress =>
        {
            float height = ThrowHeight * Curves.Arc(progress * FlightTime, 0, FlightTime);
            Transform.Position = Vector3.Lerp(start, target, progress).Add(y: height);
            Transform.RotateInWorld(z: SpinDegreesPerSecond * Time.Delta);
        });
        onLanded?.Invoke(this);
        Object.IsActive = false;
    }
}
