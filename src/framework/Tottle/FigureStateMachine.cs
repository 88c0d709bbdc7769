using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>State machine of a figure, which is always in exactly one <see cref="ITottleState"/>.</summary>
sealed class FigureStateMachine
{
    bool isLeavingState;

    /// <summary>Current state of the figure. Null before the first frame.</summary>
    public ITottleState? Current { get; private set; }

    /// <summary>
    /// Switches the figure to another state. Returns false if the current state or <see cref="MobbiTottle.CanEnterState"/> does not allow
    /// it, or if another state change is in progress.
    /// </summary>
    public bool TryEnter(ITottleState state, MobbiTottle figure, MobbiTouchInput input)
    {
        if (isLeavingState) return false;
        if (Current is AbstractTottleState current && !current.CanBeReplacedBy(state)) return false;
        if (!figure.CanEnterState(state)) return false;
        isLeavingState = true;
        try { Current?.Exit(); }
        catch (Exception error) { Log.Exception(error, figure); }
        isLeavingState = false;
        Current = state;
        state.Enter(figure, input, figure.animator);
        return true;
    }
}
