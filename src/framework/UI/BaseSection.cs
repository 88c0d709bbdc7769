namespace Mobbi.UI;

/// <summary>Base class for the pages of the parents' area, each with a title.</summary>
public class BaseSection : Component
{
    public UiLabel titleField = null!;

    protected override void OnCreated() => Languages.Changed += OnLocalize;

    public virtual void SetTitle(string title) => titleField.Text = title;

    /// <summary>Updates the translated texts of the page. Called when the app's language changes. Does nothing by default.</summary>
    public virtual void OnLocalize() { }

    protected override void OnDestroyed() => Languages.Changed -= OnLocalize;
}
