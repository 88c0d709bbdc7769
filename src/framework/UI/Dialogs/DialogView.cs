namespace Mobbi.UI;

/// <summary>Tells something, and has one button.</summary>
public class DialogView : ModalView
{
    public UiLabel? textComponent;

    protected Action? callback;

    public virtual void InitializeView(string content, Action? onDismissed)
    {
        textComponent!.Text = content;
        callback = onDismissed;
        Open(static close => new DialogNavigationCommand(close), () =>
        {
            Object.Destroy();
            callback?.Invoke();
        });
    }

    public virtual void CloseDialog() => GoBack();
}
