using Mobbi;

namespace Toybox.Examples;

/// <summary>The surprise house as a play set of one place, with a way home.</summary>
sealed class SurpriseYard : ActivityScene
{
    protected override void Build() { }
}
