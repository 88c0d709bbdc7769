namespace Mobbi.SpringToLife;

/// <summary>Sun that rises as the garden changes from winter to spring. Its rays spin fast when it reaches its highest position.</summary>
public sealed class RisingSunController : SpriteSun2022_2
{
    /// <summary>Vertical offset of the hidden sun from its highest position, in units.</summary>
    const float HiddenSunHeight = -8;

    const float RiseTime = .35f;

    /// <summary>Transform that moves up and down with the sun.</summary>
    public Transform sunTransform = null!;

    Tweener? rise;

    protected override void OnCreated()
    {
        base.OnCreated();
        sunTransform.LocalPosition = sunTransform.LocalPosition with { Y = HiddenSunHeight };
    }

    /// <summary>Animates the sun to the given height.</summary>
    /// <param name="percentage">Height from 0 (below the horizon) to 1 (highest position).</param>
    /// <param name="canAnimate">Whether the rays spin fast once the sun reaches its highest position.</param>
    public void TweenSunPosition(float percentage, bool canAnimate)
    {
        rise?.Kill();
        float height = HiddenSunHeight * (1 - Math.Clamp(percentage, 0, 1));
        rise = sunTransform.MoveLocalTo(RiseTime, y: height).WithEase(Ease.InOutSine).WhenDone(() =>
        {
            if (canAnimate && percentage >= 1) StartAnimation();
        });
    }
}
