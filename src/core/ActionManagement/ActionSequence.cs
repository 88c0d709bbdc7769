namespace Quillmark.ActionManagement;

/// <summary>Does one thing after the other, and fails with the first that fails.</summary>
public class ActionSequence(bool canCancel, params IAction[] actions) : ActionChain(canCancel, actions)
{
    /// <summary>The first one is started at once.</summary>
    public override void Start()
    {
        base.Start();
        Current.Start();
    }

    protected override void HandleFinished()
    {
        if (!Advance()) Succeed();
    }

    protected override void HandleFailed() => Fail();
}
