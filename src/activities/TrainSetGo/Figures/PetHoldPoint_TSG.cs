using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>Somebody's arms. There is room in them for an animal, but not for another person.</summary>
public sealed class PetHoldPoint_TSG : TottleAttachPoint_TSG
{
    public override bool CanAttach(IAttachable item) => item is TSG_Tottle { IsPet: true } && base.CanAttach(item);
}
