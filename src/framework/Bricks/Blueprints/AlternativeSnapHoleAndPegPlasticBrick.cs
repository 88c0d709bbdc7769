using Mobbi;

/// <summary>Sits only on alternative pegs, and has some itself.</summary>
public class AlternativeSnapHoleAndPegPlasticBrick : KiroPlasticBrick
{
    public Transform[] alternatePegs = [];

    public Transform[] AlternatePegs => alternatePegs;

    protected internal override Transform[] PegsOf(KiroBrick anchored) => anchored.Get<AlternativeSnapPegPlasticBrick>()?.AlternatePegs
        ?? anchored.Get<AlternativeSnapHoleAndPegPlasticBrick>()?.AlternatePegs ?? [];
}
