using Quillmark.Core;

namespace Mobbi.LifeCycle;

/// <summary>Raises events when the app moves to the background and returns to the foreground.</summary>
public class LifeCycleService : Singleton<LifeCycleService>
{
    public event Action? OnDidEnterBackground, OnWillEnterForeground;

    /// <summary>Raises the life cycle event with the given name. Called by the platform.</summary>
    public void OnMessage(string message)
    {
        switch (message)
        {
            case "DidEnterBackground":
                OnDidEnterBackground?.Invoke();
                break;

            case "WillEnterForeground":
                OnWillEnterForeground?.Invoke();
                break;

            default:
                Log.Info($"[LifeCycleSerice] not responding to message ({message})");
                break;
        }
    }

    protected override void OnPause(bool isPaused) => (isPaused ? OnDidEnterBackground : OnWillEnterForeground)?.Invoke();
}
