using Quillmark.Core;

namespace Mobbi.LifeCycle;

/// <summary>Raises events when the app enters the background or returns to the foreground.</summary>
public class LifeCycleService : Singleton<LifeCycleService>
{
    public event Action? OnDidEnterBackground, OnWillEnterForeground;

    /// <summary>Raises the event for a life cycle message, such as "DidEnterBackground". Called by the platform.</summary>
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
