using Mobbi;

/// <summary>Plastic brick that only fits on the alternate pegs of other bricks, and also has alternate pegs itself.</summary>
public class AlternativeSnapHoleAndPegPlasticBrick : KiroPlasticBrick
{
    public Transform[] alternatePegs = [];

    protected internal override Transform[] GetPegs(KiroBrick anchored) => anchored.Get<AlternativeSnapPegPlasticBrick>()?.alternatePegs
        ?? anchored.Get<AlternativeSnapHoleAndPegPlasticBrick>()?.alternatePegs ?? [];
}
