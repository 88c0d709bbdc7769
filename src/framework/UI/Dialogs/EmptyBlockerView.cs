namespace Mobbi.UI;

/// <summary>Loading overlay without a message that blocks all touches. Only the app can close it.</summary>
public class EmptyBlockerView : DialogView
{
    public override void InitializeView(string content, Action? onDismissed) =>
        Open(Object.Destroy, disablesBackButton: true);
}
