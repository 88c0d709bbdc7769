namespace Quillmark.AnnouncementsUI;

/// <summary>Scale animation of a panel, which grows when shown and shrinks when hidden.</summary>
public sealed class PanelAnimator : Component
{
    const float ShowTime = .45f;
    const float HideTime = .2f;

    /// <summary>Raised when the panel has been hidden completely.</summary>
    public event Action? Hidden;

    /// <summary>Shows the panel by growing it to its full size. Has no effect if the component is disabled.</summary>
    public void Show()
    {
        if (!IsEnabled) return;
        Tweening.Kill(this);
        Tweening.FromTo(this, 0, 1, ShowTime, Scale).WithEase(Ease.OutBack);
    }

    /// <summary>Hides the panel by shrinking it. Has no effect if the component is disabled.</summary>
    public void Hide()
    {
        if (!IsEnabled) return;
        Tweening.Kill(this);
        Tweening.FromTo(this, Transform.LocalScale.X, 0, HideTime, Scale).WithEase(Ease.InBack).WhenDone(() => Hidden?.Invoke());
    }

    protected override void OnDisabled() => Tweening.Kill(this);

    void Scale(float size) => Transform.LocalScale = new(size);
}
