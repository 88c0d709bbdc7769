using Mobbi;

/// <summary>Has a second set of pegs, which only bricks with alternative holes see.</summary>
public class AlternativeSnapPegPlasticBrick : KiroPlasticBrick
{
    public Transform[] alternatePegs = [];
}
