using Mobbi;

/// <summary>Plastic brick that can only be attached to an <see cref="AlternativeSnapPegPlasticBrick"/>, and not to other bricks.</summary>
public class AlternativeSnapHolePlasticBrick : KiroPlasticBrick
{
    protected internal override Transform[] GetPegs(KiroBrick anchored) =>
        anchored.Get<AlternativeSnapPegPlasticBrick>()?.alternatePegs ?? [];
}
