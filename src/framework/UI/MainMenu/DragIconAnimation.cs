namespace Mobbi.UI;

/// <summary>Icon on a main menu item that pops in while the item can be dragged.</summary>
sealed class DragIconAnimation(SceneObject icon)
{
    // Duration of the animations that show and hide the icon, in seconds.
    const float ScaleSeconds = .25f;

    public void Show()
    {
        Tweening.Kill(icon.Transform);
        icon.IsActive = true;
        icon.Transform.ScaleTo(1, ScaleSeconds).WithEase(Ease.OutBack);
    }

    public void Hide()
    {
        if (!icon.IsActive) return;
        Tweening.Kill(icon.Transform);
        icon.Transform.ScaleTo(0, ScaleSeconds).WithEase(Ease.InBack).WhenDone(() => icon.IsActive = false);
    }

    /// <summary>Hides the icon without an animation.</summary>
    public void HideImmediately()
    {
        icon.IsActive = false;
        icon.Transform.LocalScale = Vector3.Zero;
    }
}
