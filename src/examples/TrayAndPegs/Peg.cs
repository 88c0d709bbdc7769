namespace Toybox.Examples;

/// <summary>A place on which one brick can stand. Bricks carry one on their own top.</summary>
public sealed class Peg : Component
{
    public PegBrick? brick;

    public bool IsFree => !brick.IsAlive();
}
