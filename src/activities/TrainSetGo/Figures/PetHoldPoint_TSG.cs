using Mobbi.AttachPoints;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Somebody's arms. There is room in them for an animal, but not for another person.</summary>
public sealed class PetHoldPoint_TSG : TottleAttachPoint_TSG
{
    // In the middle of a jump nobody can whirl round with it: it would be taken and dropped at once.
    public override bool CanAttach(IAttachable item) => item is TSG_Tottle { IsPet: true }
        && this.GetAbove<TSG_Tottle>() is not { CurrentState: JumpingState } && base.CanAttach(item);
}
