namespace Quillmark.Inputs;

/// <summary>Stack of back button listeners. When the back button is pressed, only the top listener is notified.</summary>
public interface IHardwareButtonService
{
    void PushListener(IHardwareButtonListener listener);

    /// <summary>Pops the listener off the top of the stack of back button listeners.</summary>
    /// <exception cref="InvalidOperationException">The listener is not on top of the stack.</exception>
    void PopListener(IHardwareButtonListener listener);

    void ClearListeners();
}
