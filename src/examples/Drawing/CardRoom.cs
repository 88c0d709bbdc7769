using Mobbi;

namespace Toybox.Examples;

/// <summary>Card tables side by side: each game slides away with its place.</summary>
sealed class CardRoom : ActivityScene
{
    protected override void Build() { }
}
