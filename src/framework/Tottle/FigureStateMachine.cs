using Mobbi.Tottle.States;

namespace Mobbi.Tottle;

/// <summary>State machine of a figure. The figure is always in exactly one <see cref="ITottleState"/>.</summary>
sealed class FigureStateMachine
{
    bool isLeavingState;

    /// <summary>Current state of the figure. Null before the first frame.</summary>
    public ITottleState? Current { get; private set; }

    /// <summary>
    /// Changes the state of the figure, if the current state and <see cref="MobbiTottle.CanEnterState"/> allow it. Returns whether the
    /// state has changed. Always false while another state change is in progress.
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
