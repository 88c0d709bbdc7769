using Quillmark.Core;
using Quillmark.Inputs;

namespace Quillmark.UI;

/// <summary>Shows a sequence of splash pages. A key press, a touch or the back button skips the current page.</summary>
public class SplashScreen : Component, IHardwareButtonListener
{
    // Final opacity of a splash page's fade-out. Negative, so that the page is already invisible before the fade ends.
    const float FadeOvershoot = -.2f;

    // Duration of the fade-out of an opaque splash page, in seconds.
    const float FadeSeconds = 1.5f;

    // Index of the current splash page.
    int pointer;
    bool backPressed;
    readonly GenerationCounter fadeGeneration = new();

    public UiGroup[] splashGroups = [];

    /// <summary>Display time of each splash page, in seconds.</summary>
    public float durationInterval = 4;

    /// <summary>Whether touches and key presses skip the current splash page. The back button works regardless.</summary>
    public bool HandlesInput = true;

    /// <summary>Raised after the last splash page has faded out.</summary>
    public event Action? Complete;

    bool IsValid => splashGroups.Length > 0;

    /// <summary>Handles the back button: the first press skips the current splash page, later ones do nothing.</summary>
    public virtual void BackButton()
    {
        if (backPressed) return;
        backPressed = true;
        SkipPage();
    }

    protected override void OnStarted()
    {
        if (!IsValid) return;
        UseHardwareButtons(service => service.PushListener(this));
        for (int i = 0; i < splashGroups.Length; i++) Show(splashGroups[i], isShown: i == 0);
        RunCoroutine(NextSplash(durationInterval));
    }

    protected override void OnUpdate()
    {
        if (!IsValid || !HandlesInput) return;
        bool isNewTouch = Pointers.Fingers is [{ IsNew: true }, ..];
        if (Keyboard.WasAnyPressed || isNewTouch) SkipPage();
    }

    void SkipPage() => RunCoroutine(NextSplash(waitTime: 0));

    // Fades out the current page after some time, and moves on to the next one. A later call cancels an earlier one.
    IEnumerator<Wait> NextSplash(float waitTime)
    {
        if (pointer >= splashGroups.Length) yield break;
        var fade = fadeGeneration.StartNew();
        if (waitTime > 0) yield return Wait.Seconds(waitTime);
        if (!fade.IsCurrent) yield break;
        yield return Wait.For(FadeOut(splashGroups[pointer], fade));
        if (fade.IsCurrent) ShowNextPage();
    }

    IEnumerator<Wait> FadeOut(UiGroup page, GenerationCounter.Generation fade)
    {
        float start = page.Alpha;
        float duration = start * FadeSeconds;
        for (float elapsed = 0; elapsed < duration; elapsed += Time.Delta)
        {
            page.Alpha = MathF.Max(float.Lerp(start, FadeOvershoot, elapsed / duration), 0);
            yield return Wait.NextFrame;
            if (!fade.IsCurrent) yield break;
        }
        Show(page, isShown: false);
    }

    void ShowNextPage()
    {
        pointer++;
        if (pointer < splashGroups.Length)
        {
            Show(splashGroups[pointer], isShown: true);
            RunCoroutine(NextSplash(durationInterval));
            return;
        }
        Complete?.Invoke();
        UseHardwareButtons(service => service.PopListener(this));
    }

    static void Show(UiGroup page, bool isShown)
    {
        page.Alpha = isShown ? 1 : 0;
        page.Object.IsActive = isShown;
    }

    // Calls an action with the back button service. Only logs errors, so that they cannot prevent the start of the app.
    static void UseHardwareButtons(Action<IHardwareButtonService> act)
    {
        if (ServiceContainer.GetService<IHardwareButtonService>() is not { } service) return;
        try { act(service); }
        catch (InvalidOperationException error) { Log.Exception(error); }
    }
}
