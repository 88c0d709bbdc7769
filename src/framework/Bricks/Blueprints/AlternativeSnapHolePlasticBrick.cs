using Mobbi;

/// <summary>Sits only on alternative pegs.</summary>
public class AlternativeSnapHolePlasticBrick : KiroPlasticBrick
{
    protected internal override Transform[] PegsOf(KiroBrick anchored) =>
        anchored.Get<AlternativeSnapPegPlasticBrick>()?.alternatePegs ?? [];
}
