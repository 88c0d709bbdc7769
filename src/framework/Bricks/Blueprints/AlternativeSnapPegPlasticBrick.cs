using Mobbi;

/// <summary>Plastic brick with special pegs, the only ones that an <see cref="AlternativeSnapHolePlasticBrick"/> fits on.</summary>
public class AlternativeSnapPegPlasticBrick : KiroPlasticBrick
{
    public Transform[] alternatePegs = [];
}
