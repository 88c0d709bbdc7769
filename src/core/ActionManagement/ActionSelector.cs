namespace Quillmark.ActionManagement;

/// <summary>Runs child actions one after another until one succeeds. Fails if all of them fail.</summary>
public class ActionSelector(bool canCancel, params IAction[] actions) : ActionChain(canCancel, actions)
{
    protected override void HandleActionFinished() => Succeed();

    protected override void HandleActionFailed()
    {
        if (!TryAdvance()) Fail();
    }
}
