namespace Mobbi.UI;

/// <summary>Says what must be waited for.</summary>
public class LoadingDialogView : DialogView
{
    public override void InitializeView(string content, Action? onDismissed)
    {
        textComponent.Text = content;
        callback = onDismissed;
        Open(Object.Destroy, mustWait: true);
    }
}
