namespace Mobbi.UI;

/// <summary>A page of the parents' area, with a title.</summary>
public class BaseSection : Component
{
    public UiLabel titleField = null!;

    public virtual void SetTitle(string title) => titleField.Text = title;

    /// <summary>The app speaks another language.</summary>
    public virtual void OnLocalize() { }

    protected override void OnCreated() => Languages.Changed += OnLocalize;

    protected override void OnDestroyed() => Languages.Changed -= OnLocalize;
}
