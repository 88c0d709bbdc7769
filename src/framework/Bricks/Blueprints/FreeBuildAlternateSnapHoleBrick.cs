namespace Mobbi;

/// <summary>
/// Brick that only fits on alternate pegs: a separate set of pegs on some bricks. See <see cref="FreeBuildAlternateSnapPegBrick"/>.
/// </summary>
public class FreeBuildAlternateSnapHoleBrick : FreeBuildKiroBrick
{
    protected internal override Transform[] GetPegs(KiroBrick anchored) =>
        anchored.Get<FreeBuildAlternateSnapPegBrick>()?.alternatePegs ?? [];
}
