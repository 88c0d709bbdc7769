namespace Mobbi.SpringToLife;

/// <summary>Component for the sun that rises while the garden changes to spring. At its highest position, its rays rotate fast.</summary>
public sealed class RisingSunController : SpriteSun2022_2
{
    /// <summary>Height of the hidden sun relative to its highest position, in units.</summary>
    const float HiddenSunHeight = -8;

    const float RiseTime = .35f;

    /// <summary>Part of the sun that moves up and down.</summary>
    public Transform sunTransform = null!;

    Tweener? rise;

    protected override void OnCreated()
    {
        base.OnCreated();
        sunTransform.LocalPosition = sunTransform.LocalPosition with { Y = HiddenSunHeight };
    }

    /// <summary>Moves the sun smoothly to a height.</summary>
    /// <param name="percentage">Height from 0 (below the horizon) to 1 (highest position).</param>
    /// <param name="canAnimate">Whether the rays rotate fast when the sun reaches its highest position.</param>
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
