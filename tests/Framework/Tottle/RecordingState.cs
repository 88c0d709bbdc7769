using Mobbi;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Toybox.Framework.Tests;

/// <summary>
/// Test double for a figure state. Records its calls in a list of events, and changes to the state <see cref="next"/> unless that is null.
/// </summary>
sealed class RecordingState(string name, List<string> events) : ITottleState
{
    public ITottleState? next;

    public Action? onExit;

    public void Enter(MobbiTottle tottle, MobbiTouchInput input, BaseTottleAnimator animator) => events.Add($"enter {name}");

    public ITottleState? Update(float deltaTime)
    {
        events.Add(name);
        return next;
    }

    public void Exit()
    {
        events.Add($"exit {name}");
        onExit?.Invoke();
    }
}
