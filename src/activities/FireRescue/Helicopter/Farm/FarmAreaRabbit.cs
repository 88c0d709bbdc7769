namespace Mobbi.FireRescue;

/// <summary>Rabbit that hops across the vegetable patch of a helicopter mission, from one burrow to another.</summary>
public sealed class FarmAreaRabbit : Component
{
    // Time that the rabbit takes to slip into a burrow or out of it, in seconds.
    const float BurrowSeconds = .25f;

    static readonly int isJumping = Animator.Hash("IsJumping");

    public Animator anim = null!;

    Coroutine? hop;
    Action? hopCompleted;
    Vector3 fullScale;

    /// <summary>Makes the rabbit hop to a point and slip into the burrow there. It reappears after the callback.</summary>
    /// <param name="onComplete">Called while the rabbit is invisible, so that it can be moved to another burrow.</param>
    public void HopTo(Transform point, float duration, Action? onComplete = null)
    {
        hopCompleted = onComplete;
        Restart(ref hop, HopIntoBurrow(point, duration));
    }

    protected override void OnCreated() => fullScale = Transform.LocalScale;

    // Completes a hop that was interrupted when the mission site was deactivated.
    protected override void OnEnabled()
    {
        CompleteHop();
        SetSize(1);
    }

    IEnumerator<Wait> HopIntoBurrow(Transform point, float duration)
    {
        // The hop is calculated in local space, because the vegetable patch can scroll in the meantime.
        Vector3 start = Transform.LocalPosition;
        Vector3 end = Transform.WorldToParent(point.Position);
        anim.SetBool(isJumping, true);
        yield return Over(duration, t => Transform.LocalPosition = Blend.Lerp(start, end, t));
        yield return Over(BurrowSeconds, t => SetSize(1 - t));
        CompleteHop();
        yield return Over(BurrowSeconds, SetSize);
    }

    void SetSize(float size) => Transform.LocalScale = size * fullScale;

    void CompleteHop()
    {
        anim.SetBool(isJumping, false);
        hopCompleted?.Invoke();
        hopCompleted = null;
    }
}
