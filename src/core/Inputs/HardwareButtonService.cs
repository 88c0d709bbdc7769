using Quillmark.Core;

namespace Quillmark.Inputs.Services;

/// <summary>Notifies the listener on top of a stack when the back button is pressed.</summary>
public class HardwareButtonService : Singleton<HardwareButtonService>, IHardwareButtonService
{
    readonly Stack<IHardwareButtonListener> listeners = [];

    public virtual void PushListener(IHardwareButtonListener listener) => listeners.Push(listener);

    /// <summary>
    /// Removes the top listener from the stack of back button listeners. Throws an exception afterwards if that was not the given listener.
    /// </summary>
    public virtual void PopListener(IHardwareButtonListener listener)
    {
        if (!listeners.TryPop(out var top))
            throw new InvalidOperationException("HardwareButtonService::PopListener - No listeners reside in the stack.");
        if (top != listener)
            throw new InvalidOperationException($"HardwareButtonService::PopListener - The top listener ('{top}') is not the same "
                + $"parameter object ('{listener}'), Stack view: {string.Concat(listeners.Select(static other => $"{other}-"))}");
    }

    public virtual void ClearListeners() => listeners.Clear();

    protected override void OnUpdate()
    {
        if (Keyboard.WasPressed(Key.Back) && listeners.TryPeek(out var top)) top.BackButton();
    }
}
