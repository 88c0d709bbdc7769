namespace Mobbi;

/// <summary>Brick that only fits on the alternate pegs of other bricks.</summary>
public class FreeBuildAlternateSnapHoleBrick : FreeBuildKiroBrick
{
    protected internal override Transform[] GetPegs(KiroBrick anchored) =>
        anchored.Get<FreeBuildAlternateSnapPegBrick>()?.alternatePegs ?? [];
}
