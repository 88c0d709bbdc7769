namespace Mobbi.Tottle.States;

/// <summary>State of a figure, such as walking or sleeping. Instances cannot be reused: create a new one each time.</summary>
public interface ITottleState
{
    void Enter(MobbiTottle tottle, MobbiTouchInput input, BaseTottleAnimator animator);

    /// <summary>
    /// Updates the figure in this state. Called once per frame. Returns the state to switch to, or null to stay in this one.
    /// </summary>
    ITottleState? Update(float deltaTime);

    void Exit();
}
