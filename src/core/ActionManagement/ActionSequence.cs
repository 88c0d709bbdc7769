namespace Quillmark.ActionManagement;

/// <summary>Runs child actions one after another until all have succeeded. Fails as soon as one fails.</summary>
public class ActionSequence(bool canCancel, params IAction[] actions) : ActionChain(canCancel, actions)
{
    /// <summary>Starts the action sequence and, immediately, its first child action.</summary>
    public override void Start()
    {
        base.Start();
        Current.Start();
    }

    protected override void HandleActionFinished()
    {
        if (!TryAdvance()) Succeed();
    }

    protected override void HandleActionFailed() => Fail();
}
