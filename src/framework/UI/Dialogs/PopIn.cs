namespace Mobbi.UI;

/// <summary>Scales its object up with a slight overshoot when it is enabled. Also works while the game is paused.</summary>
sealed class PopIn : Component
{
    protected override void OnEnabled()
    {
        Transform.LocalScale = new(.8f);
        Transform.ScaleTo(1, .3f).WithEase(Ease.OutBack).IgnoreTimeScale();
    }
}
