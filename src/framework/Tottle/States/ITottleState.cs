namespace Mobbi.Tottle.States;

/// <summary>State of a figure. An instance cannot be reused, so create a new one each time.</summary>
public interface ITottleState
{
    void Enter(MobbiTottle tottle, MobbiTouchInput input, BaseTottleAnimator animator);

    /// <summary>
    /// Updates the state of the figure. Called once per frame. Returns the next state, or null to continue with this one.
    /// </summary>
    ITottleState? Update(float deltaTime);

    void Exit();
}
