namespace Quillmark.Inputs;

/// <summary>Gives the back key to whoever asked for it last.</summary>
public interface IHardwareButtonService
{
    void PushListener(IHardwareButtonListener listener);

    /// <exception cref="InvalidOperationException">It is not the one on top.</exception>
    void PopListener(IHardwareButtonListener listener);

    void ClearListeners();
}
