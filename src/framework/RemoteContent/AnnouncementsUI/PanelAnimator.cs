namespace Quillmark.AnnouncementsUI;

/// <summary>
/// Scale animation of a panel: the panel grows when "Display" or "Show" is triggered, and shrinks when "Hide" is triggered.
/// </summary>
public sealed class PanelAnimator : Component
{
    public const string Display = "Display";
    public const string Show = "Show";
    public const string Hide = "Hide";

    const float ShowTime = .45f;
    const float HideTime = .2f;

    /// <summary>Raised when the panel has been hidden.</summary>
    public event Action? Hidden;

    public void SetTrigger(string name)
    {
        if (!IsEnabled) return;
        Tweening.Kill(this);
        if (name == Hide)
        {
            Tweening.FromTo(this, Transform.LocalScale.X, 0, HideTime, Scale)
                .WithEase(Ease.InBack)
                .WhenDone(() => Hidden?.Invoke());
        }
        else Tweening.FromTo(this, 0, 1, ShowTime, Scale).WithEase(Ease.OutBack);
    }

    protected override void OnDisabled() => Tweening.Kill(this);

    void Scale(float size) => Transform.LocalScale = new(size);
}
