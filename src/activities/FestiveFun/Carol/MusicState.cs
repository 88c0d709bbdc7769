using Mobbi.Tottle.States;

namespace Mobbi.FestiveFun;

/// <summary>Base class for the animation states of figures making music. The state lasts until the figure enters another one.</summary>
/// <param name="animatorParameter">Hash of the animator parameter that is true during the state.</param>
public abstract class MusicState(int animatorParameter) : AbstractTottleState
{
    protected override bool RequiresGround => true;

    protected override void HandleEnter() => animator.SetBool(animatorParameter, true);

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit() => animator.SetBool(animatorParameter, false);
}
