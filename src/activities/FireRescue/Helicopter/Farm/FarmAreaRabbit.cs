namespace Mobbi.FireRescue;

/// <summary>Rabbit that hops across the vegetable patch of a helicopter mission.</summary>
public sealed class FarmAreaRabbit : Component
{
    static readonly int isJumping = Animator.Hash("IsJumping");

    public Animator anim = null!;

    Coroutine? hop;
    Action? hopCompleted;

    public void HopTo(Transform point, float duration, Action? onComplete = null)
    {
        hop?.Stop();
        // The hop is calculated in local space, because the vegetable patch can scroll in the meantime.
        Vector3 start = Transform.LocalPosition;
        Vector3 end = Transform.WorldToParent(point.Position);
        anim.SetBool(isJumping, true);
        hopCompleted = onComplete;
        hop = Over(duration, t => Transform.LocalPosition = Blend.Lerp(start, end, t), CompleteHop);
    }

    // Completes a hop that was interrupted when the mission site was deactivated.
    protected override void OnEnabled() => CompleteHop();

    void CompleteHop()
    {
        anim.SetBool(isJumping, false);
        hopCompleted?.Invoke();
        hopCompleted = null;
    }
}
