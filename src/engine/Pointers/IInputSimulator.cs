namespace Toybox;

/// <summary>
/// Source of simulated touch and key input, for example for automated tests. Assign it to <see cref="Pointers.Simulator"/>.
/// </summary>
public interface IInputSimulator
{
    /// <summary>
    /// Sends the input for the current frame to <see cref="Pointers"/> and <see cref="Keyboard"/>. Called before input is processed.
    /// </summary>
    void SendInput();
}
