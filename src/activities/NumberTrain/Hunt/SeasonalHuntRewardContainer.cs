namespace Mobbi.SeasonalHunt;

/// <summary>A box that rolls in when all has been found. A touch opens it, and something gets out.</summary>
public sealed class SeasonalHuntRewardContainer : Component, IPointerDown
{
    public UiRect rectTransform = null!;

    public Animator animator = null!;

    /// <summary>Sleeping surprises, one of which gets out.</summary>
    public SceneObject[] rewardGOs = [];

    public SeasonalHuntController seasonalHuntController = null!;

    bool isActive = true;

    public void OnPointerDown(PointerEvent pointer)
    {
        if (!isActive) return;
        isActive = false;
        Chance.Pick(rewardGOs).Copy(at: Transform.Position, isActive: true);
        animator.SetTrigger("Open");
        seasonalHuntController.RewardContainerOpened();
    }

    /// <summary>Shut again, and away.</summary>
    public void ResetContainer()
    {
        Object.IsActive = false;
        isActive = true;
        animator.SetTrigger("Close");
    }

    /// <summary>Spins in from the right.</summary>
    public void RollIn(Vector2 target, float from)
    {
        Object.IsActive = true;
        Over(2, progress =>
        {
            float way = Easing.Back.Out(progress);
            rectTransform.AnchoredPosition = target + new Vector2(from * (1 - way), 0);
            Transform.LocalAngles = new(0, 0, -1000 * (1 - way));
        });
    }
}
