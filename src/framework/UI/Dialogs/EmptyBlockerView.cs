namespace Mobbi.UI;

/// <summary>Shows no text, and keeps fingers off.</summary>
public class EmptyBlockerView : DialogView
{
    public override void InitializeView(string content, Action? onDismissed) =>
        Open(Object.Destroy, mustWait: true);
}
