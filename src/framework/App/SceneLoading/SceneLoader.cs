using AssetLabels;
using Mobbi.UI;
using Quillmark.Core;
using Quillmark.Device;
using Quillmark.Messaging;
using Quillmark.UI;
using R3;

namespace Mobbi;

/// <summary>
/// Controller of the loading screen. Handles a <see cref="SceneLoadRequest"/>: downloads missing content, loads the scene and reveals it.
/// On failure, returns to the main menu.
/// </summary>
public class SceneLoader : SceneSingleton<SceneLoader>
{
    public static readonly string SceneName = "SCN_Loading";
    public static readonly string MessageChannel = "ChannelSceneLoading";

    const float FadeOutDuration = 1;

    public SceneObject loadingAnimation = null!;

    /// <summary>Progress bar for the download. Hidden if nothing has to be downloaded.</summary>
    public SceneObject loadBarContainer = null!;

    public UiImage loadBarImage = null!;

    /// <summary>UI group of the whole loading screen, used to fade it out.</summary>
    public UiGroup canvasGroup = null!;

    /// <summary>Camera for the transition effect that reveals the new scene.</summary>
    public Camera effectCamera = null!;

    public ShaderMaterial effectMaterial = null!;

    SceneLoadRequest currentRequest = null!;
    SceneRevealTransition? reveal;

    /// <summary>Raised when the loaded scene has been fully revealed.</summary>
    public event Action? OnComplete;

    /// <summary>Whether the loading screen still covers the loaded scene completely.</summary>
    public static bool CoversScreen =>
        Instance.AliveOrNull() is { } loader && (loader.canvasGroup.Alpha == 1 || loader.reveal is { IsSceneCovered: true });

    /// <summary>Whether the loading screen is downloading content, which can take a long time.</summary>
    public bool IsDownloading { get; private set; }

    string AssetLabel => currentRequest.LabelReference ?? "";

    protected override void OnStarted()
    {
        if (TakeRequest() is { } request)
        {
            LoadScene(request);
            return;
        }
        Log.Error("[SceneLoader] No SceneLoadRequest found in messaging queue!");
        ReturnToMainMenu();
    }

    // Empties the message channel, and returns the request from the first message, or null if there is none.
    static SceneLoadRequest? TakeRequest()
    {
        var messages = MessagingManager.Instance;
        messages.CreateChannel(MessageChannel);
        var message = messages.HasQueueItems(MessageChannel) ? messages.DequeueMessage(MessageChannel) : null;
        messages.ClearChannel(MessageChannel);
        return message?.m_Data as SceneLoadRequest;
    }

    void LoadScene(SceneLoadRequest request)
    {
        currentRequest = request;
        canvasGroup.Alpha = 1;
        loadingAnimation.IsActive = request.ShowLoadingAnimation;
        loadBarContainer.IsActive = false;
        if (request.IsRemoteContent) AssetLabelManager.IsCachedOnDevice(AssetLabel, HandleCacheCheck);
        else StartLoading();
    }

    void HandleCacheCheck(bool isCached)
    {
        if (isCached) StartLoading();
        else if (Connectivity.CurrentConnection == ConnectionType.Mobile) AskForMobileDownload();
        else DownloadDependencies();
    }

    // Mobile data may be limited or expensive.
    void AskForMobileDownload() => ShowDialog("Messages/ms_error_wifi_warning", DialogButtonOptions.NoYes, result =>
    {
        if (result == DialogResult.Yes) DownloadDependencies();
        else ReturnToMainMenu();
    });

    void DownloadDependencies()
    {
        loadBarImage.FillAmount = 0;
        IsDownloading = true;
        loadBarContainer.IsActive = true;
        AssetLabelManager.Download(AssetLabel, HandleDownloadEnd, progress => loadBarImage.FillAmount = progress);
    }

    void HandleDownloadEnd(bool hasSucceeded)
    {
        if (!IsAlive) return;
        IsDownloading = false;
        if (hasSucceeded) StartLoading();
        else ShowGenericErrorThenExit();
    }

    void StartLoading() => RunCoroutine(LoadSceneByAddress(currentRequest));

    IEnumerator<Wait> LoadSceneByAddress(SceneLoadRequest request)
    {
        var load = Scenes.Load(request.SceneName, isAdditive: true);
        yield return Wait.For(load);
        if (load.Scene is not { } scene)
        {
            ShowGenericErrorThenExit();
            yield break;
        }
        // New objects are created in the active scene.
        Scenes.Activate(scene);
        yield return Wait.Until(static () => !TransitionSystem.IsOpening);
        if (TransitionSystem.IsCurrentSceneMissing)
        {
            Scenes.Unload(scene);
            ShowGenericErrorThenExit();
            yield break;
        }
        RunCoroutine(FadeOutRoutine(request.ShowLoadingAnimation));
    }

    // Fades the loading screen out and reveals the scene behind it.
    IEnumerator<Wait> FadeOutRoutine(bool showLoadingAnimation)
    {
        reveal = effectCamera.Object.Add<SceneRevealTransition>();
        reveal.SetEffectMaterial(effectMaterial, showEffect: showLoadingAnimation);
        yield return Over(FadeOutDuration, progress => canvasGroup.Alpha = 1 - progress);
        // Even while it is invisible, the loading animation would still receive touches.
        loadingAnimation.IsActive = false;
        ReleaseUnusedMemory();
        yield return Wait.NextFrame;
        // If there is no transition effect, the observable fails immediately. The scene is then visible, too.
        reveal.RevealScene().Subscribe(static _ => { }, _ => OnComplete?.Invoke()).RegisterTo(this.GetDestroyToken());
    }

    static void ReleaseUnusedMemory()
    {
        GC.Collect();
        QualityControl.ForceGarbageCollection("unloaded unref memory");
        Assets.ReleaseUnused();
        MemoryCleanup.CleanUpAfterBuild();
    }

    void ReturnToMainMenu()
    {
        ServiceContainer.GetService<INavigationService>()?.PushNavigationCommand(new TerminatingNavigationCommand());
        LoadScene(new(MainMenu.SceneName, ShowLoadingAnimation: false, IsRemoteContent: false, LabelReference: null));
    }

    void ShowGenericErrorThenExit() => ShowDialog("UI/ms_error_generic_download", DialogButtonOptions.Ok, _ => ReturnToMainMenu());

    static void ShowDialog(string term, DialogButtonOptions buttons, Action<DialogResult> onAnswer) =>
        ServiceContainer.GetService<IDialogService>()?.ShowUserDialog(Languages.Translate(term), buttons, onAnswer);
}
