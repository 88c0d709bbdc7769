namespace Mobbi;

/// <summary>Sits only on alternate pegs.</summary>
public class FreeBuildAlternateSnapHoleBrick : FreeBuildKiroBrick
{
    protected internal override Transform[] PegsOf(KiroBrick anchored) =>
        anchored.Get<FreeBuildAlternateSnapPegBrick>()?.alternatePegs ?? [];
}
