namespace Mobbi.UI;

/// <summary>
/// Pop-in animation that scales up its object with a slight overshoot each time it is enabled. Uses unscaled time, so that it also plays
/// while the game is paused.
/// </summary>
sealed class PopIn : Component
{
    protected override void OnEnabled()
    {
        Transform.LocalScale = new(.8f);
        Transform.ScaleTo(1, seconds: .3f).WithEase(Ease.OutBack).IgnoreTimeScale();
    }
}
