using Mobbi;

/// <summary>
/// Plastic brick whose holes only fit alternate pegs. Some bricks have these in addition to their normal pegs: see <see
/// cref="AlternativeSnapPegPlasticBrick"/>.
/// </summary>
public class AlternativeSnapHolePlasticBrick : KiroPlasticBrick
{
    protected internal override Transform[] GetPegs(KiroBrick anchored) =>
        anchored.Get<AlternativeSnapPegPlasticBrick>()?.alternatePegs ?? [];
}
