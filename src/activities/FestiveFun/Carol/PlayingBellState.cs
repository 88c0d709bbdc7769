namespace Mobbi.FestiveFun;

/// <summary>Animation state of a figure that rings a bell.</summary>
public sealed class PlayingBellState() : MusicState(isPlayingBell)
{
    static readonly int isPlayingBell = Animator.Hash("IsPlayingBell");
}
