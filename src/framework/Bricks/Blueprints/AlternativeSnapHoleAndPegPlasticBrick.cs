using Mobbi;

/// <summary>Sits only on alternative pegs, and has some itself.</summary>
public class AlternativeSnapHoleAndPegPlasticBrick : KiroPlasticBrick
{
    public Transform[] alternatePegs = [];

    protected internal override Transform[] PegsOf(KiroBrick anchored) => anchored.Get<AlternativeSnapPegPlasticBrick>()?.alternatePegs
        ?? anchored.Get<AlternativeSnapHoleAndPegPlasticBrick>()?.alternatePegs ?? [];
}
