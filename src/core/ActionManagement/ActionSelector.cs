namespace Quillmark.ActionManagement;

/// <summary>Runs child actions one after another until one succeeds. Fails if all of them fail.</summary>
public class ActionSelector(bool canCancel, params IAction[] actions) : ActionChain(canCancel, actions)
{
    protected override void HandleFinished() => Succeed();

    protected override void HandleFailed()
    {
        if (!Advance()) Fail();
    }
}
