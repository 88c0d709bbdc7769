namespace Mobbi.SpringToLife;

/// <summary>Rises over the garden as that wakes up. At the top it lets its rays whirl.</summary>
public sealed class RisingSunController : SpriteSun2022_2
{
    const float HiddenSunPos = -8;
    const float RiseTime = .35f;

    /// <summary>What goes up and down.</summary>
    public Transform sunTransform = null!;

    Tweener? rise;

    /// <param name="percentage">0 is below the horizon, 1 is all the way up.</param>
    /// <param name="canAnimate">Whether it is glad to arrive there.</param>
    public void TweenSunPosition(float percentage, bool canAnimate)
    {
        rise?.Kill();
        rise = sunTransform.MoveLocalTo(RiseTime, y: HiddenSunPos * (1 - Math.Clamp(percentage, 0, 1))).Eased(Ease.InOutSine)
            .WhenDone(() =>
        {
            if (canAnimate && percentage >= 1) StartAnimation();
        });
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        sunTransform.LocalPosition = sunTransform.LocalPosition with { Y = HiddenSunPos };
    }
}
