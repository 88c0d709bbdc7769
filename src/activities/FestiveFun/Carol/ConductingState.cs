namespace Mobbi.FestiveFun;

/// <summary>State of a figure that conducts the choir.</summary>
public sealed class ConductingState() : MusicState(isConducting)
{
    static readonly int isConducting = Animator.Hash("IsConducting");
}
