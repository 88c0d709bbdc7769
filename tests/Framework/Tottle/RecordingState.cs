using Mobbi;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Toybox.Framework.Tests;

/// <summary>Adds its name to a list of events on every call, and changes to <see cref="next"/> unless that is null.</summary>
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
