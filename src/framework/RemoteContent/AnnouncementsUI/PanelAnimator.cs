namespace Quillmark.AnnouncementsUI;

/// <summary>Lets a panel pop up at "Display" or "Show", and shrink away at "Hide".</summary>
public sealed class PanelAnimator : Component
{
    public const string Display = "Display";
    public const string Show = "Show";
    public const string Hide = "Hide";

    /// <summary>It has shrunk away.</summary>
    public event Action? Hidden;

    public void SetTrigger(string name)
    {
        if (!IsEnabled) return;
        Tweening.Kill(this);
        if (name == Hide) Tweening.Value(this, Transform.LocalScale.X, 0, .2f, Scale).Eased(Ease.InBack).WhenDone(() => Hidden?.Invoke());
        else Tweening.Value(this, 0, 1, .45f, Scale).Eased(Ease.OutBack);
    }

    protected override void OnDisabled() => Tweening.Kill(this);

    void Scale(float size) => Transform.LocalScale = new(size);
}
