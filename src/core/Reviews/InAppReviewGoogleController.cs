namespace Quillmark.InAppReview;

/// <summary>Shows the app store's rating dialog at most once per run of the app, then destroys itself.</summary>
public class InAppReviewGoogleController : Component
{
    static readonly Lock initLock = new();
    static InAppReviewGoogleController? instance;
    static Type? instanceType;
    static bool quit;

    IReviewManager? reviewManager;

    static InAppReviewGoogleController() => World.Ended += () =>
    {
        instance = null;
        instanceType = null;
        quit = false;
        CreateManager = CreateNoReviewManager;
    };

    /// <summary>
    /// Factory for the platform's in-app review API. By default, all requests fail with <see cref="ReviewError.NoStore"/>.
    /// </summary>
    public static Func<IReviewManager> CreateManager { get; set; } = CreateNoReviewManager;

    /// <summary>
    /// Returns the singleton instance, creating it on first use. Returns null once the rating dialog has been shown or has failed.
    /// </summary>
    /// <exception cref="InvalidCastException">The existing instance has another type.</exception>
    public static T? Instance<T>() where T : InAppReviewGoogleController, new()
    {
        if (quit) return null;
        if (!instance.IsAlive()) CreateInstanceOnce<T>();
        return (T)instance!;
    }

    public virtual void ShowInAppReview() => RunCoroutine(ShowInAppReviewDialog());

    public IEnumerator<Wait> ShowInAppReviewDialog()
    {
        reviewManager = CreateManager();
        var request = reviewManager.RequestReviewFlow();
        yield return Wait.For(request);
        if (request.Error == ReviewError.None) RunCoroutine(LaunchInAppReview(request.Result));
        else
        {
            Log.Error($"InAppReview: {request.Error}");
            DestroyObject();
        }
    }

    protected override void OnDestroyed() => quit = true;

    // Another thread may have created the instance in the meantime.
    static void CreateInstanceOnce<T>() where T : InAppReviewGoogleController, new()
    {
        lock (initLock)
        {
            if (instance.IsAlive()) ThrowIfOtherSubtypeExists<T>();
            else CreateInstance<T>();
        }
    }

    static void CreateInstance<T>() where T : InAppReviewGoogleController, new()
    {
        instanceType = typeof(T);
        var sceneObject = new SceneObject();
        instance = sceneObject.Add<T>();
        sceneObject.Name = typeof(T).FullName + "_Singleton";
        sceneObject.KeepAcrossScenes();
    }

    static void ThrowIfOtherSubtypeExists<T>()
    {
        if (instanceType == typeof(T)) return;
        throw new InvalidOperationException("FATAL: An internal error occurred",
            new InvalidOperationException("Only 1 instance of 1 subtype of InAppReviewGoogleController can exist."));
    }

    static IReviewManager CreateNoReviewManager() => new NoReviewManager();

    IEnumerator<Wait> LaunchInAppReview(object? reviewInfo)
    {
        var launch = reviewManager!.LaunchReviewFlow(reviewInfo);
        yield return Wait.For(launch);
        if (launch.Error == ReviewError.None) Log.Info("InAppReview: flow completed");
        else Log.Error($"InAppReview: {launch.Error}");
        DestroyObject();
    }

    void DestroyObject()
    {
        quit = true;
        Object.Destroy();
    }
}
