using Mobbi.AttachPoints;

namespace Mobbi.Tottle;

/// <summary>Default prop holder, with which a figure only holds a prop without using it.</summary>
public class DefaultPropHolder : AbstractPropHolder
{
    public override bool IsIntendedForProp(IAttachable prop) => true;

    public override void HandlePropHeld() { }

    public override void HandlePropReleased() { }
}
