using Mobbi;

/// <summary>
/// Plastic brick that only fits on alternate pegs, which are a separate set of pegs on some bricks. See <see
/// cref="AlternativeSnapPegPlasticBrick"/>.
/// </summary>
public class AlternativeSnapHolePlasticBrick : KiroPlasticBrick
{
    protected internal override Transform[] GetPegs(KiroBrick anchored) =>
        anchored.Get<AlternativeSnapPegPlasticBrick>()?.alternatePegs ?? [];
}
