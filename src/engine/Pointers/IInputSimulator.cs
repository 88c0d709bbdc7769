namespace Toybox;

/// <summary>Plays in place of a person: it gives fingers and keys to <see cref="Pointers"/> and <see cref="Keyboard"/>.</summary>
public interface IInputSimulator
{
    /// <summary>Called in every frame, before fingers are looked at.</summary>
    void Act();
}
