using Mobbi.AttachPoints;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Attach point in a figure's arms for holding a pet. Does not accept people.</summary>
public sealed class PetHoldPoint_TSG : TottleAttachPoint_TSG
{
    public override bool CanAttach(IAttachable item)
    {
        if (item is not TSG_Tottle { IsPet: true }) return false;
        // A jumping figure cannot celebrate with a pet, and would drop it at once.
        if (this.GetInParents<TSG_Tottle>() is { CurrentState: JumpingState }) return false;
        return base.CanAttach(item);
    }
}
