using Mobbi;

namespace Toybox.Examples;

/// <summary>Two card tables, the second at half size: each game slides away with its place.</summary>
sealed class CardRoom : ActivityScene
{
    protected override void Build() { }
}
