using Mobbi;

/// <summary>Plastic brick that only fits on an <see cref="AlternativeSnapPegPlasticBrick"/> or on another brick of its own type.</summary>
public class AlternativeSnapHoleAndPegPlasticBrick : KiroPlasticBrick
{
    public Transform[] alternatePegs = [];

    protected internal override Transform[] GetPegs(KiroBrick anchored) => anchored.Get<AlternativeSnapPegPlasticBrick>()?.alternatePegs
        ?? anchored.Get<AlternativeSnapHoleAndPegPlasticBrick>()?.alternatePegs ?? [];
}
