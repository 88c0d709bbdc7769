namespace Mobbi.FestiveFun;

/// <summary>Animation state of a figure that conducts the choir.</summary>
public sealed class ConductingState() : MusicState(isConducting)
{
    static readonly int isConducting = Animator.Hash("IsConducting");
}
