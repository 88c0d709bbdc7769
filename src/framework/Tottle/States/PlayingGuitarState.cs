namespace Mobbi.Tottle.States;

/// <summary>Plays until somebody takes the guitar away. No finger interrupts it.</summary>
public class PlayingGuitarState : AbstractTottleState
{
    protected internal override bool RequiresGround => true;

    protected override void HandleEnter() => animator.SetBool(AnimationId.IsPlayingGuitarId, true);

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit() => animator.SetBool(AnimationId.IsPlayingGuitarId, false);
}
