namespace Mobbi.UI;

/// <summary>Dialog with a message and one button.</summary>
public class DialogView : ModalView
{
    public UiLabel textComponent = null!;

    protected Action? callback;

    public virtual void InitializeView(string content, Action? onDismissed)
    {
        textComponent.Text = content;
        callback = onDismissed;
        Open(() =>
        {
            Object.Destroy();
            callback?.Invoke();
        });
    }

    public virtual void CloseDialog() => GoBack();
}
