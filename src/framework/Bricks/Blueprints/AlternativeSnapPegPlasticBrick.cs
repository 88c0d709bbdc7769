using Mobbi;

/// <summary>Plastic brick with a second set of pegs, on which only bricks with alternate holes fit.</summary>
public class AlternativeSnapPegPlasticBrick : KiroPlasticBrick
{
    public Transform[] alternatePegs = [];
}
