using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Just holds it.</summary>
public class DefaultPropHolder : AbstractPropHolder
{
    public override bool IsIntendedForProp(IAttachable prop) => true;

    public override void HandlePropHeld() { }

    public override void HandlePropReleased() { }
}
