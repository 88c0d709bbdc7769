using Mobbi.AttachPoints;

namespace Toybox.Playthroughs.Tests;

/// <summary>Test component for a seat that accepts figures, but does not hold them.</summary>
sealed class SlipperyStool : AttachPoint
{
    public override bool Attach(IAttachable item) => false;
}
