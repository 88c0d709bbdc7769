using Mobbi.AttachPoints;
using Mobbi.Tottle.States;

namespace Mobbi.TrainSetGo;

/// <summary>Arms of a figure. They can hold an animal, but not another person.</summary>
public sealed class PetHoldPoint_TSG : TottleAttachPoint_TSG
{
    public override bool CanAttach(IAttachable item)
    {
        if (item is not TSG_Tottle { IsPet: true }) return false;
        // A jumping figure cannot spin round with the pet, and would drop it at once.
        if (this.GetAbove<TSG_Tottle>() is { CurrentState: JumpingState }) return false;
        return base.CanAttach(item);
    }
}
