namespace Mobbi;

/// <summary>Character that greets the player when touched, unless the touch already makes another sound.</summary>
public interface IGreeter
{
    /// <summary>Makes the character greet the player. Returns false if the character stays silent.</summary>
    bool Greet();
}
