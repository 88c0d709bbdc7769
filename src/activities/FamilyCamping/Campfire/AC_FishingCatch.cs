namespace Mobbi.FamilyCamping;

/// <summary>The fish on the hook, which flies in a spinning bow to the fire when it is kept.</summary>
public sealed class AC_FishingCatch : Component
{
    const float Pause = .4f;
    const float FlightTime = 1.2f;
    const float ThrowHeight = 2;
    const float Spin = 720;

    /// <summary>What it hangs on; the hook is above that.</summary>
    public Transform hookRefPosParent = null!;

    /// <summary>How the hook is turned while it hangs there.</summary>
    public Vector3 hookAngles;

    public void AttachToHook()
    {
        Transform.SetParent(hookRefPosParent, keepWorld: false);
        Transform.SetLocal(default, Quaternion.Identity, Vector3.One);
        Object.IsActive = true;
        hookRefPosParent.Parent!.Angles = hookAngles;
    }

    public void ResetHook() => hookRefPosParent.Parent!.Angles = default;

    public void ToTarget(Vector3 target, Action<AC_FishingCatch>? callback)
    {
        StopCoroutines();
        Run(Throw(target, callback));
    }

    IEnumerator<Wait> Throw(Vector3 target, Action<AC_FishingCatch>? callback)
    {
        ResetHook();
        yield return Wait.Seconds(Pause);
        Transform.Parent = null;
        Sound.Play("sfx_fish_jump", Transform);
        var start = Transform.Position;
        yield return Over(FlightTime, progress =>
        {
            Transform.Position =
                Vector3.Lerp(start, target, progress).Add(y: ThrowHeight * Curves.Arc(progress * FlightTime, 0, FlightTime));
            Transform.RotateInWorld(z: Spin * Time.Delta);
        });
        callback?.Invoke(this);
        Object.IsActive = false;
    }
}
