using Quillmark.Configuration.Local;
using Quillmark.Logs;
using Quillmark.UI;

namespace Quillmark.Core;

/// <summary>
/// Base class for the app's bootstrapper. Creates the debug console, the log file and the configuration, then registers the app's services.
/// </summary>
public abstract class GameLoader<T> : Singleton<T> where T : GameLoader<T>, new()
{
    static bool SceneInitialized;

    static GameLoader() => World.Ended += static () => SceneInitialized = false;

    /// <summary>Only logs a message, since this engine collects no analytics.</summary>
    public static void DisableEngineAnalytics() => Log.Info("Engine analytics are disabled at run time.");

    /// <summary>Registers the app's services that work without a network connection.</summary>
    protected abstract void AppSetup();

    /// <summary>Called after the active scene has changed.</summary>
    protected abstract void OnSceneChange();

    /// <summary>Registers the app's network services. Skipped if <see cref="AppSetup"/> throws an exception.</summary>
    /// <param name="message">Always an empty string.</param>
    protected abstract void InitRemoteServices(string message);

    protected override void OnCreated() => Object.Name = "(Singleton) GameLoader";

    protected override void OnInitialize()
    {
        if (SceneInitialized) return;
        ConfigureKonsole();
        try
        {
            AppSetup();
            Log.Info("[GameLoader::OnInitialize] Calling InitRemoteServices");
            InitRemoteServices("");
        }
        catch (Exception error) { Log.Exception(error); }
        SceneInitialized = true;
        base.OnInitialize();
        Scenes.ActiveChanged += ActiveSceneChangedEventHandler;
    }

    protected override void OnDestroyed()
    {
        Scenes.ActiveChanged -= ActiveSceneChangedEventHandler;
        base.OnDestroyed();
    }

    static void ConfigureKonsole()
    {
        new ConsolePrefab().Instantiate();
        FileSystemLog.Instance.Initialize();
        ConfigurationService.Instance.Initialize();
    }

    void ActiveSceneChangedEventHandler(Scene previous, Scene next)
    {
        Log.Info($"GAME LOADER - Active Scene Changed from {previous.Name} to {next.Name} ");
        OnSceneChange();
    }
}
