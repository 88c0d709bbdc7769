namespace Mobbi;

/// <summary>A character that can greet the player when it is touched. It only does so if the touch causes no other sound.</summary>
public interface IGreeter
{
    /// <summary>Plays a greeting. Returns false if the character stays silent.</summary>
    bool Greet();
}
