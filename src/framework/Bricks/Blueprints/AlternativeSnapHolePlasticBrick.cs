using Mobbi;

/// <summary>Plastic brick that only fits on an <see cref="AlternativeSnapPegPlasticBrick"/>.</summary>
public class AlternativeSnapHolePlasticBrick : KiroPlasticBrick
{
    protected internal override Transform[] GetPegs(KiroBrick anchored) =>
        anchored.Get<AlternativeSnapPegPlasticBrick>()?.alternatePegs ?? [];
}
