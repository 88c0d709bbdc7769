using Mobbi.AttachPoints;

namespace Mobbi.TrainSetGo;

/// <summary>A hand for tools. Whoever sits somewhere takes none.</summary>
public class PropHoldPoint_TWSH : PropHoldPoint
{
    /// <summary>Whose hand it is.</summary>
    public TSG_Tottle? tottle;

    public override bool IsAvailable => base.IsAvailable && tottle is { IsAttached: false };
}
