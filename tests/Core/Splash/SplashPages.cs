using Quillmark.Core;
using Quillmark.Inputs;
using Quillmark.Inputs.Services;
using Quillmark.UI;

namespace Toybox.Core.Tests;

/// <summary>Test fixture: a splash screen with three pages.</summary>
sealed class SplashPages
{
    const int PageCount = 3;

    /// <summary>Display time of each page, in seconds.</summary>
    public const float PageSeconds = 4;

    /// <summary>Duration of a page's fade-out, in seconds.</summary>
    public const float FadeSeconds = 1.5f;

    /// <summary>Total duration of all pages with their fade-outs, in seconds.</summary>
    public const float TotalSeconds = PageCount * (PageSeconds + FadeSeconds);

    /// <summary>Time for a skipped page to fade out, including a safety margin, in seconds.</summary>
    public const float SkipSeconds = FadeSeconds + .1f;

    public SplashPages()
    {
        World.Start();
        ServiceContainer.AddService<IHardwareButtonService>(HardwareButtonService.Instance);
        Splash = new SceneObject(name: "Splash").Add<SplashScreen>(splash =>
            splash.splashGroups = [.. Enumerable.Range(1, PageCount).Select(page => new SceneObject($"Page {page}").Add<UiGroup>())]);
        Splash.Complete += () => CompletionTime = Time.Now;
    }

    public SplashScreen Splash { get; }

    /// <summary>Time at which the last page of the splash screen ended, in seconds.</summary>
    public double CompletionTime { get; private set; }

    /// <summary>Names and opacities of the visible pages, such as "Page 1 0.5".</summary>
    public string Visible => string.Join(' ',
        Splash.splashGroups.Where(static page => page.Object.IsActive).Select(static page => $"{page.Name} {page.Alpha:0.0}"));

    public static void Touch()
    {
        Pointers.Press(0, new(10));
        Pointers.Release(0);
        World.Step();
    }

    /// <summary>Skips a number of pages one after another, waiting until each has faded out.</summary>
    public static void Skip(int count)
    {
        for (int i = 0; i < count; i++)
        {
            Touch();
            World.Simulate(SkipSeconds);
        }
    }
}
