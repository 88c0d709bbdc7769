namespace Mobbi.UI;

/// <summary>Keeps fingers off without a word.</summary>
public class EmptyBlockerView : DialogView
{
    public override void InitializeView(string content, Action? onDismissed) =>
        Open(Object.Destroy, mustWait: true);
}
