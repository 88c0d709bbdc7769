namespace Mobbi;

/// <summary>Brick that only fits on the alternate pegs of other bricks.</summary>
public class FreeBuildAlternateSnapHoleBrick : FreeBuildKiroBrick
{
    protected internal override Transform[] PegsOf(KiroBrick anchored) =>
        anchored.Get<FreeBuildAlternateSnapPegBrick>()?.alternatePegs ?? [];
}
