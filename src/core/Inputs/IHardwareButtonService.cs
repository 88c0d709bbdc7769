namespace Quillmark.Inputs;

/// <summary>Notifies the listener on top of a stack when the back button is pressed.</summary>
public interface IHardwareButtonService
{
    void PushListener(IHardwareButtonListener listener);

    /// <summary>Removes the listener from the top of the stack of back button listeners.</summary>
    /// <exception cref="InvalidOperationException">The listener is not on top of the stack.</exception>
    void PopListener(IHardwareButtonListener listener);

    void ClearListeners();
}
