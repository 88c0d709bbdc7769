namespace Mobbi.UI;

/// <summary>Comes up with a little swing, also while play stands still.</summary>
sealed class PopIn : Component
{
    protected override void OnEnabled()
    {
        Transform.LocalScale = new(.8f);
        Transform.ScaleTo(1, .3f).Eased(Ease.OutBack).Unscaled();
    }
}
