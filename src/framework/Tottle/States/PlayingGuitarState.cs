namespace Mobbi.Tottle.States;

/// <summary>State in which a figure plays the guitar until the guitar is taken away. The figure cannot be dragged while playing.</summary>
public class PlayingGuitarState : AbstractTottleState
{
    protected internal override bool RequiresGround => true;

    protected override void HandleEnter() => animator.SetBool(AnimationId.IsPlayingGuitarId, true);

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit() => animator.SetBool(AnimationId.IsPlayingGuitarId, false);
}
