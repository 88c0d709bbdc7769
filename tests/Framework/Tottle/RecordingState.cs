using Mobbi;
using Mobbi.Tottle;
using Mobbi.Tottle.States;

namespace Toybox.Framework.Tests;

/// <summary>A state that writes down what happens to it.</summary>
sealed class RecordingState(string name, List<string> told) : ITottleState
{
    public ITottleState? next;

    public Action? onExit;

    public void Enter(MobbiTottle tottle, MobbiTouchInput input, BaseTottleAnimator animator) => told.Add($"enter {name}");

    public ITottleState? Update(float deltaTime)
    {
        told.Add(name);
        return next;
    }

    public void Exit()
    {
        told.Add($"exit {name}");
        onExit?.Invoke();
    }
}
