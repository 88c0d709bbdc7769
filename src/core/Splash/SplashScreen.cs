using Quillmark.Core;
using Quillmark.Inputs;

namespace Quillmark.UI;

/// <summary>Shows pages one after the other. Keys, fingers and the back key cut a page short.</summary>
public class SplashScreen : Component, IHardwareButtonListener
{
    // A page fades a little beyond nothing, in this time if it was wholly there.
    const float FadeOvershoot = -.2f;
    const float FadeSeconds = 1.5f;

    int pointer;
    bool backPressed;
    readonly RunToken nextSplash = new();

    public UiGroup[] splashGroups = [];

    /// <summary>How long each page stays, in seconds.</summary>
    public float durationInterval = 4;

    /// <summary>Switched off, only the back key still works.</summary>
    public bool HandlesInput = true;

    /// <summary>The last page has gone.</summary>
    public event Action? Complete;

    bool IsValid => splashGroups.Length > 0;

    /// <summary>Works once.</summary>
    public virtual void BackButton()
    {
        if (backPressed) return;
        backPressed = true;
        Run(NextSplash(0));
    }

    protected override void OnStarted()
    {
        if (!IsValid) return;
        UseHardwareButtons(service => service.PushListener(this));
        for (int i = 0; i < splashGroups.Length; i++) Show(splashGroups[i], i == 0);
        Run(NextSplash(durationInterval));
    }

    protected override void OnUpdate()
    {
        if (IsValid && HandlesInput && (Keyboard.WasAnyPressed || Pointers.Fingers is [{ IsNew: true }, ..])) Run(NextSplash(0));
    }

    IEnumerator<Wait> NextSplash(float waitTime)
    {
        if (pointer >= splashGroups.Length) yield break;
        var run = nextSplash.Next();
        if (waitTime > 0) yield return Wait.Seconds(waitTime);
        if (!run.IsNewest) yield break;
        var page = splashGroups[pointer];
        float start = page.Alpha;
        float duration = start * FadeSeconds;
        for (float elapsed = 0; elapsed < duration; elapsed += Time.Delta)
        {
            page.Alpha = MathF.Max(float.Lerp(start, FadeOvershoot, elapsed / duration), 0);
            yield return Wait.Frame;
            if (!run.IsNewest) yield break;
        }
        Show(page, false);
        pointer++;
        if (pointer < splashGroups.Length)
        {
            Show(splashGroups[pointer], true);
            Run(NextSplash(durationInterval));
            yield break;
        }
        Complete?.Invoke();
        UseHardwareButtons(service => service.PopListener(this));
    }

    static void Show(UiGroup page, bool isShown) => (page.Alpha, page.Object.IsActive) = (isShown ? 1 : 0, isShown);

    // The stack of listeners is not worth a start that fails.
    static void UseHardwareButtons(Action<IHardwareButtonService> act)
    {
        if (ServiceContainer.GetService<IHardwareButtonService>() is not { } service) return;
        try { act(service); }
        catch (InvalidOperationException error) { Log.Exception(error); }
    }
}
