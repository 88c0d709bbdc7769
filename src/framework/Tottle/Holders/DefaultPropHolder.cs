using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Holds a prop without using it. Default for props without a special holder.</summary>
public class DefaultPropHolder : AbstractPropHolder
{
    public override bool IsIntendedForProp(IAttachable prop) => true;

    public override void HandlePropHeld() { }

    public override void HandlePropReleased() { }
}
