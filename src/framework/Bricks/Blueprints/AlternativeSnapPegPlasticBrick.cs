using Mobbi;

/// <summary>
/// Plastic brick with alternate pegs: a separate set of pegs, on which only an <see cref="AlternativeSnapHolePlasticBrick"/> fits.
/// </summary>
public class AlternativeSnapPegPlasticBrick : KiroPlasticBrick
{
    public Transform[] alternatePegs = [];
}
