namespace Quillmark.ActionManagement;

/// <summary>Tries one thing after the other until one succeeds.</summary>
public class ActionSelector(bool canCancel, params IAction[] actions) : ActionChain(canCancel, actions)
{
    protected override void HandleFinished() => Succeed();

    protected override void HandleFailed()
    {
        if (!Advance()) Fail();
    }
}
