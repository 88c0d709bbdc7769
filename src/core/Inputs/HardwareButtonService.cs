using Quillmark.Core;

namespace Quillmark.Inputs.Services;

/// <summary>Stack of back button listeners. When the back button is pressed, only the top listener is notified.</summary>
public class HardwareButtonService : Singleton<HardwareButtonService>, IHardwareButtonService
{
    readonly Stack<IHardwareButtonListener> listeners = [];

    public virtual void PushListener(IHardwareButtonListener listener) => listeners.Push(listener);

    /// <summary>Pops the top listener off the stack of back button listeners, even if it is not the expected one.</summary>
    /// <exception cref="InvalidOperationException">The stack was empty, or the given listener was not on top of it.</exception>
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
