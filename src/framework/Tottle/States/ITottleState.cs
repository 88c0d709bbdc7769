namespace Mobbi.Tottle.States;

/// <summary>A state of a figure. Instances cannot be reused: create a new one each time.</summary>
public interface ITottleState
{
    void Enter(MobbiTottle tottle, MobbiTouchInput input, BaseTottleAnimator animator);

    /// <summary>Called once per frame. Returns the next state, or null to continue.</summary>
    ITottleState? Update(float deltaTime);

    void Exit();
}
