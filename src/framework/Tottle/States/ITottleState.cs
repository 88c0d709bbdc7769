namespace Mobbi.Tottle.States;

/// <summary>What a figure is doing. Each object serves for one stay: whoever goes there again makes a new one.</summary>
public interface ITottleState
{
    void Enter(MobbiTottle tottle, MobbiTouchInput input, BaseTottleAnimator animator);

    /// <summary>Once a frame.</summary>
    /// <returns>What comes next, or none to go on.</returns>
    ITottleState? Update(float deltaTime);

    void Exit();
}
