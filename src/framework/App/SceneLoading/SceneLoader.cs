using AssetLabels;
using Mobbi.UI;
using Quillmark.Core;
using Quillmark.Device;
using Quillmark.Messaging;
using Quillmark.UI;
using R3;

namespace Mobbi;

/// <summary>
/// Runs the loading scene: takes the request, fetches what is missing, loads the scene and unveils it. If anything fails, the child is
/// back in the main menu.
/// </summary>
public class SceneLoader : SceneSingleton<SceneLoader>
{
    public static readonly string SceneName = "SCN_Loading";
    public static readonly string MessageChannel = "ChannelSceneLoading";

    /// <summary>Something to watch.</summary>
    public SceneObject loadingAnimation = null!;

    /// <summary>Seen only while something is fetched.</summary>
    public SceneObject loadBarContainer = null!;

    public UiImage loadBarImage = null!;

    /// <summary>The whole loading screen.</summary>
    public UiGroup canvasGroup = null!;

    /// <summary>Its picture is the veil over the new scene.</summary>
    public Camera effectCamera = null!;

    public PaintMaterial effectMaterial = null!;

    SceneLoadRequest currentRequest = null!;
    SceneRevealTransition? reveal;

    /// <summary>The new scene can be seen.</summary>
    public event Action? OnComplete;

    /// <summary>A new scene is there or on its way, and nothing of it can be seen yet.</summary>
    public static bool CoversScreen => Instance.OrNull() is { } film && (film.canvasGroup.Alpha == 1 || film.reveal is { IsClosed: true });

    /// <summary>Content is on its way, which may take long.</summary>
    public bool IsDownloading { get; private set; }

    protected override void OnStarted()
    {
        var messages = MessagingManager.Instance;
        messages.CreateChannel(MessageChannel);
        var message = messages.HasQueueItems(MessageChannel) ? messages.DequeueMessage(MessageChannel) : null;
        messages.ClearChannel(MessageChannel);
        if (message?.m_Data is SceneLoadRequest request) LoadScene(request);
        else
        {
            Log.Error("[SceneLoader] No SceneLoadRequest found in messaging queue!");
            ReturnToMainMenu();
        }
    }

    void LoadScene(SceneLoadRequest request)
    {
        currentRequest = request;
        canvasGroup.Alpha = 1;
        loadingAnimation.IsActive = request.ShowLoadingAnimation;
        loadBarContainer.IsActive = false;
        if (request.IsRemoteContent) AssetLabelManager.IsCachedOnDevice(request.LabelReference ?? "", HandleCacheCheck);
        else Run(LoadSceneByAddress());
    }

    void HandleCacheCheck(bool isCached)
    {
        if (isCached) Run(LoadSceneByAddress());
        else if (Connectivity.Kind != ConnectionType.Mobile) DownloadDependencies();
        else ShowDialog("Messages/ms_error_wifi_warning", DialogButtonOptions.NoYes, result =>
        {
            if (result == DialogResult.Yes) DownloadDependencies();
            else ReturnToMainMenu();
        });
    }

    void DownloadDependencies()
    {
        loadBarImage.FillAmount = 0;
        IsDownloading = true;
        loadBarContainer.IsActive = true;
        AssetLabelManager.Download(currentRequest.LabelReference ?? "", isThere =>
        {
            if (!IsAlive) return;
            IsDownloading = false;
            if (isThere) Run(LoadSceneByAddress());
            else ShowGenericErrorThenExit();
        }, progress => loadBarImage.FillAmount = progress);
    }

    IEnumerator<Wait> LoadSceneByAddress()
    {
        var load = Scenes.Load(currentRequest.SceneName, onTop: true);
        yield return Wait.For(load);
        if (load.Scene is { } scene)
        {
            // From now on, new objects are made in this scene.
            Scenes.Activate(scene);
            yield return Wait.Until(static () => !TransitionSystem.IsOpening);
            if (!TransitionSystem.IsEmpty)
            {
                Run(FadeOutRoutine());
                yield break;
            }
            Scenes.Unload(scene);
        }
        ShowGenericErrorThenExit();
    }

    IEnumerator<Wait> FadeOutRoutine()
    {
        reveal = effectCamera.Object.Add<SceneRevealTransition>();
        reveal.SetEffectMaterial(effectMaterial, currentRequest.ShowLoadingAnimation);
        yield return Over(1, progress => canvasGroup.Alpha = 1 - progress);
        // It would still answer fingers, unseen.
        loadingAnimation.IsActive = false;
        GC.Collect();
        QualityControl.ForceGarbageCollection("unloaded unref memory");
        Assets.ReleaseUnused();
        MemoryCleanup.CleanUpAfterBuild();
        yield return Wait.Frame;
        // It fails where there is no veil, and then the scene can be seen too.
        reveal.RevealScene().Subscribe(static _ => { }, _ => OnComplete?.Invoke()).RegisterTo(this.DestroyToken());
    }

    void ReturnToMainMenu()
    {
        ServiceContainer.GetService<INavigationService>()?.PushNavigationCommand(new TerminatingNavigationCommand());
        LoadScene(new(MainMenu.SceneName, false, false, null));
    }

    void ShowGenericErrorThenExit() => ShowDialog("UI/ms_error_generic_download", DialogButtonOptions.Ok, _ => ReturnToMainMenu());

    static void ShowDialog(string term, DialogButtonOptions buttons, Action<DialogResult> answered) =>
        ServiceContainer.GetService<IDialogService>()?.ShowUserDialog(Languages.Translate(term), buttons, answered);
}
