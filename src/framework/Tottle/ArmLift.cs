namespace Mobbi.Tottle;

/// <summary>Raises and lowers an arm of a figure. While the arm is down, its animation layer is disabled.</summary>
/// <param name="layer">Animation layer of the arm.</param>
/// <param name="parameterId">Animator parameter for raising the arm, from 0 (down) to 1 (up).</param>
sealed class ArmLift(BaseTottleAnimator animator, int layer, int parameterId)
{
    /// <summary>Time that the figure takes to raise an arm all the way, in seconds.</summary>
    const float LiftTime = .2f;

    Coroutine? movement;
    float targetAmount;

    /// <summary>Smoothly raises or lowers the arm.</summary>
    /// <param name="amount">Target height of the arm, from 0 (down) to 1 (up).</param>
    public void MoveTo(float amount)
    {
        targetAmount = Math.Clamp(amount, 0, 1);
        animator.SetLayerWeight(layer, 1);
        float start = animator.GetFloat(parameterId);
        float target = targetAmount;
        float duration = MathF.Abs(target - start) * LiftTime;
        animator.Over(ref movement, duration, progress => animator.SetFloat(parameterId, float.Lerp(start, target, progress)), () =>
        {
            if (target == 0) animator.SetLayerWeight(layer, 0);
        });
    }

    /// <summary>Completes an arm movement that was interrupted because the figure was deactivated.</summary>
    public void Resume()
    {
        if (animator.GetFloat(parameterId) != targetAmount) MoveTo(targetAmount);
    }
}
