using Quillmark.Core;

namespace Mobbi.LifeCycle;

/// <summary>Tells when the app goes to the background and comes back, whoever notices it first.</summary>
public class LifeCycleService : Singleton<LifeCycleService>
{
    public event Action? OnDidEnterBackground, OnWillEnterForeground;

    /// <summary>How the platform speaks to the app.</summary>
    public void OnMessage(string msg)
    {
        switch (msg)
        {
            case "DidEnterBackground":
                OnDidEnterBackground?.Invoke();
                break;

            case "WillEnterForeground":
                OnWillEnterForeground?.Invoke();
                break;

            default:
                Log.Info($"[LifeCycleSerice] not responding to message ({msg})");
                break;
        }
    }

    protected override void OnPause(bool isPaused) => (isPaused ? OnDidEnterBackground : OnWillEnterForeground)?.Invoke();
}
