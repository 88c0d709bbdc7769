namespace Mobbi.SeasonalHunt;

/// <summary>
/// Surprise box that rolls in when the player has found all items. When touched, it opens and releases a random surprise.
/// </summary>
public sealed class SeasonalHuntRewardContainer : Component, IPointerDown
{
    public UiRect rectTransform = null!;

    public Animator animator = null!;

    /// <summary>Inactive prefabs of the possible surprises.</summary>
    public SceneObject[] rewardGOs = [];

    public SeasonalHuntController seasonalHuntController = null!;

    /// <summary>Whether the box is still closed and can be opened.</summary>
    bool isActive = true;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!isActive) return;
        isActive = false;
        GameRandom.Pick(rewardGOs).Copy(position: Transform.Position, isActive: true);
        animator.SetTrigger("Open");
        seasonalHuntController.RewardContainerOpened();
    }

    /// <summary>Makes the open box shrink until it is no longer visible.</summary>
    /// <param name="seconds">Duration of the animation, in seconds.</param>
    public void Shrink(float seconds) =>
        Over(seconds, progress => Transform.LocalScale = new(MathF.Max(1 - Easing.Back.In(progress), 0)));

    /// <summary>Closes the box and hides it.</summary>
    public void ResetContainer()
    {
        Object.IsActive = false;
        Transform.LocalScale = Vector3.One;
        isActive = true;
        animator.SetTrigger("Close");
    }

    /// <summary>Rolls the box in from the right.</summary>
    /// <param name="target">Final anchored position.</param>
    /// <param name="from">Initial distance to the right of the target, in canvas units.</param>
    public void RollIn(Vector2 target, float from)
    {
        const float RollDegrees = 1000;
        Object.IsActive = true;
        Over(2, progress =>
        {
            float remaining = 1 - Easing.Back.Out(progress);
            rectTransform.AnchoredPosition = target + new Vector2(from * remaining, 0);
            Transform.LocalEulerAngles = new(0, 0, -RollDegrees * remaining);
        });
    }
}
