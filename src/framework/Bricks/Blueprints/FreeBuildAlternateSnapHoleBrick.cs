namespace Mobbi;

/// <summary>Brick that only fits on a <see cref="FreeBuildAlternateSnapPegBrick"/>, like a candle that only fits on a cake.</summary>
public class FreeBuildAlternateSnapHoleBrick : FreeBuildKiroBrick
{
    protected internal override Transform[] GetPegs(KiroBrick anchored) =>
        anchored.Get<FreeBuildAlternateSnapPegBrick>()?.alternatePegs ?? [];
}
