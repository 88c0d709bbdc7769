using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Prop holder that only holds the prop, without using it. Default for props that have no special prop holder.</summary>
public class DefaultPropHolder : AbstractPropHolder
{
    public override bool IsIntendedForProp(IAttachable prop) => true;

    public override void HandlePropHeld() { }

    public override void HandlePropReleased() { }
}
