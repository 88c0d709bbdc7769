using Mobbi;

/// <summary>Plastic brick that only fits on the alternate pegs of other bricks.</summary>
public class AlternativeSnapHolePlasticBrick : KiroPlasticBrick
{
    protected internal override Transform[] GetPegs(KiroBrick anchored) =>
        anchored.Get<AlternativeSnapPegPlasticBrick>()?.alternatePegs ?? [];
}
