using Mobbi.Tottle.States;

namespace Mobbi.FestiveFun;

/// <summary>State of a figure that rings a bell. The state lasts until the figure enters another one.</summary>
public sealed class PlayingBellState : AbstractTottleState
{
    static readonly int isPlayingBell = Animator.Hash("IsPlayingBell");

    protected override bool RequiresGround => true;

    protected override void HandleEnter() => animator.SetBool(isPlayingBell, true);

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit() => animator.SetBool(isPlayingBell, false);
}

/// <summary>State of a figure that conducts the choir. The state lasts until the figure enters another one.</summary>
public sealed class ConductingState : AbstractTottleState
{
    static readonly int isConducting = Animator.Hash("IsConducting");

    protected override bool RequiresGround => true;

    protected override void HandleEnter() => animator.SetBool(isConducting, true);

    protected override void HandleUpdate(float deltaTime) { }

    protected override void HandleExit() => animator.SetBool(isConducting, false);
}
