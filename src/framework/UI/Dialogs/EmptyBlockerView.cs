namespace Mobbi.UI;

/// <summary>Dialog without a message that blocks all touches until the app closes it.</summary>
public class EmptyBlockerView : DialogView
{
    public override void InitializeView(string content, Action? onDismissed) =>
        Open(Object.Destroy, disablesBackButton: true);
}
