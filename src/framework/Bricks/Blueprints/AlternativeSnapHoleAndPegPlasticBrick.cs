using Mobbi;

/// <summary>
/// Plastic brick that only fits on alternate pegs, a separate set of pegs on some bricks, and also has alternate pegs itself.
/// </summary>
public class AlternativeSnapHoleAndPegPlasticBrick : KiroPlasticBrick
{
    public Transform[] alternatePegs = [];

    protected internal override Transform[] GetPegs(KiroBrick anchored) => anchored.Get<AlternativeSnapPegPlasticBrick>()?.alternatePegs
        ?? anchored.Get<AlternativeSnapHoleAndPegPlasticBrick>()?.alternatePegs ?? [];
}
