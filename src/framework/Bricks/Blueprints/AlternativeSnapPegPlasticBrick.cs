using Mobbi;

/// <summary>
/// Plastic brick with special pegs, the only ones to which an <see cref="AlternativeSnapHolePlasticBrick"/> can be attached.
/// </summary>
public class AlternativeSnapPegPlasticBrick : KiroPlasticBrick
{
    public Transform[] alternatePegs = [];
}
