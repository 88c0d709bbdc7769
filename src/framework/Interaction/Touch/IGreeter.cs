namespace Mobbi;

/// <summary>A character that can greet the player. It does so if a touch causes no other sound.</summary>
public interface IGreeter
{
    /// <summary>Plays a greeting. Returns false if the character stays silent.</summary>
    bool Greet();
}
