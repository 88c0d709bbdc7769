namespace Mobbi.UI;

/// <summary>Dialog with a loading message. Only the app can close it.</summary>
public class LoadingDialogView : DialogView
{
    public override void InitializeView(string content, Action? onDismissed)
    {
        textComponent.Text = content;
        callback = onDismissed;
        Open(Object.Destroy, disablesBackButton: true);
    }
}
