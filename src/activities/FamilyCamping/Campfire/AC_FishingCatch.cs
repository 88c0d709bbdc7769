namespace Mobbi.FamilyCamping;

/// <summary>Fish on the father's hook. Once caught, it spins through the air to the campfire.</summary>
public sealed class AC_FishingCatch : Component
{
    /// <summary>Parent of the fish while it hangs on the hook.</summary>
    public Transform hookRefPosParent = null!;

    /// <summary>Rotation of the hook while the fish hangs on it, as Euler angles in degrees.</summary>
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
    /// <param name="onLanded">Called when the fish has landed, before it disappears.</param>
    public void ToTarget(Vector3 target, Action<AC_FishingCatch>? onLanded)
    {
        StopCoroutines();
        RunCoroutine(Throw(target, onLanded));
    }

    IEnumerator<Wait> Throw(Vector3 target, Action<AC_FishingCatch>? onLanded)
    {
        const float SecondsOnHook = .4f;
        ResetHook();
        yield return Wait.Seconds(SecondsOnHook);
        Transform.Parent = null;
        Sound.Play("sfx_fish_jump", Transform);
        yield return FlyTo(target);
        onLanded?.Invoke(this);
        Object.IsActive = false;
    }

    Coroutine FlyTo(Vector3 target)
    {
        const float Seconds = 1.2f;
        const float Height = 2;
        const float DegreesPerSecond = 720;
        var start = Transform.Position;
        return Over(Seconds, progress =>
        {
            Transform.Position = Curves.GetThrowPosition(start, target, Height, progress);
            Transform.RotateInWorld(z: DegreesPerSecond * Time.Delta);
        });
    }
}
